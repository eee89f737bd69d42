import type { PressableProps } from "react-native";
import { nameOf } from "./controls";

/** What a control says now that it didn't before: "" for nothing, or when a screen reader tells it by itself. */
export function newsOf(before: PressableProps, now: PressableProps): string {
  const isTold =
    now["aria-expanded"] !== undefined ||
    now["aria-checked"] !== undefined ||
    // That something is chosen no more isn't told.
    now["aria-selected"] === true;
  if (now["aria-busy"] || isTold) return "";
  const value = now["aria-valuetext"] ?? "";
  const hasName = nameOf(now) !== nameOf(before);
  if (!hasName && value === (before["aria-valuetext"] ?? "")) return "";
  const news = [hasName && nameOf(now), value].filter(Boolean).join(", ");
  // "…" says nothing.
  return /[\p{L}\p{N}]/u.test(news) ? news : "";
}
