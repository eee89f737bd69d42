import type { ReplyCard, ReplyStat } from "../types";
import { hasTimeRange, isDayWord, takeFact } from "./reply-facts";

const LONGEST_STAT_NOTE = 18;

/** The card as a pill of one fact, when little else would be left to say. */
export function statOf({ title, detail }: ReplyCard): ReplyStat | undefined {
  if (hasTimeRange(`${title} ${detail}`)) return undefined;

  const name = title.trim();
  const headline = takeFact(name).fact;
  if (headline && name.length <= headline.length + 1) {
    return { value: headline, label: detail.trim() };
  }

  const { fact, rest } = takeFact(detail);
  if (!fact || rest.length > LONGEST_STAT_NOTE) return undefined;
  return { value: fact, label: [name, rest].filter(Boolean).join(" · ") };
}

/** The card's detail, and the one fact of it that stands beside it. */
export function rowAside(card: ReplyCard): { detail: string; fact: string } {
  const detail = card.detail.trim();
  if (hasTimeRange(detail)) {
    const [, day = "", hours = ""] = /^([a-z]+)[,\s]\s*(.*)$/is.exec(detail) ?? [];
    return isDayWord(day) ? { detail: hours, fact: day } : { detail, fact: "" };
  }
  const { fact, rest } = takeFact(detail);
  return { detail: rest, fact };
}
