import { unisolated } from "../../../words/isolated";
import { isFutureInstant, localInstant } from "../../../words/local-instant";
import { parseWeekDayClock, weekDayClock } from "../../../words/week-day-clock";

/** One start to offer, typed by hand. */
interface CounterRow {
  id: number;
  /** As it was typed, until the field is left with a text that reads. */
  typed: string | null;
  /** The instant that it stands for, read when it was typed: "Tomorrow" is another day by then. */
  start: string | null;
}

export const emptyRow = (id: number): CounterRow => ({ id, typed: null, start: null });

function startOf(typed: string, now: Date): string | null {
  const read = parseWeekDayClock(typed, now);
  return read && localInstant(read.date, read.time);
}

export const typeRow = (row: CounterRow, typed: string, now: Date): CounterRow => ({
  ...row,
  typed,
  start: startOf(typed, now),
});

/** Writes what was read as the phone would; a text that doesn't read stays, to be mended. */
export const leaveRow = (row: CounterRow): CounterRow =>
  row.start || !row.typed?.trim() ? { ...row, typed: null } : row;

/** What was typed, for as long as it means the same: after midnight, or a flight, it may not. */
export function rowText({ typed, start }: CounterRow, now: Date): string {
  if (!start) return typed ?? "";
  return typed !== null && startOf(typed, now) === start
    ? typed
    : unisolated(weekDayClock(start, now));
}

/** The starts to send: none while a row says something else than a time to come. */
export function startsOf(rows: readonly CounterRow[], now: Date): string[] {
  const filled = rows.filter(({ typed, start }) => start || typed?.trim());
  const starts = filled.flatMap(({ start }) => (start && isFutureInstant(start, now) ? start : []));
  return starts.length === filled.length ? starts : [];
}
