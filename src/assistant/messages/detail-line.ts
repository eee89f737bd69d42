import type { ReplyCard } from "../types";

/** The words below a title. The date joins them when a fact has taken its own place. */
export function detailLine(
  { when = "" }: ReplyCard,
  { detail, fact }: { detail: string; fact: string },
): string {
  return [detail, fact && when]
    .map((part) => part.trim())
    .filter(Boolean)
    .join(" · ");
}
