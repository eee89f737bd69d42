/*
 * Swaps a title that is only a day with the event named in its detail, so that the day leads the
 * detail instead. A name before "from" and a time is tried first, then the words before the first
 * comma. If neither gives a usable name, both texts come back merely trimmed and without outer
 * bold.
 */
import { hasClockTime, isDayWord } from "./reply-facts";

type EventText = { title: string; detail: string };

/** Names an event after what it is: "Friday" with "Lunch, 1 pm" becomes "Lunch" with "Friday, 1 pm". */
export function promoteEventName(title: string, detail: string): EventText {
  const day = withoutBold(title);
  const event = withoutBold(detail);
  if (!isDayWord(day)) return { title: day, detail: event };

  const from = /\sfrom\s+(?=\d.)/i.exec(event);
  const beforeFrom = from ? event.slice(0, from.index).trim() : "";
  if (from && beforeFrom && !isDayWord(beforeFrom)) {
    return { title: beforeFrom, detail: `${day}, ${event.slice(from.index + from[0].length)}` };
  }

  const comma = event.indexOf(",");
  // Without a comma the index is -1, so the name becomes empty and the check below fails.
  const name = event.slice(0, Math.max(comma, 0)).trim();
  const tail = event.slice(comma + 1).trim();
  if (name && tail && !isDayWord(name) && !hasClockTime(name)) {
    return { title: name, detail: `${day}, ${tail}` };
  }
  return { title: day, detail: event };
}

function withoutBold(text: string): string {
  const trimmed = text.trim();
  // Below four characters the opening and closing marks would overlap, as in "***".
  const isBold = trimmed.length >= 4 && trimmed.startsWith("**") && trimmed.endsWith("**");
  return isBold ? trimmed.slice(2, -2).trim() : trimmed;
}
