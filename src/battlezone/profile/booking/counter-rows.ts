import { isFutureInstant, localInstant, ymdLocal } from "../../../words/local-instant";
import { parseWeekDayClock, weekDayClock } from "../../../words/week-day-clock";

/** One start to offer, typed by hand. */
interface CounterRow {
  id: number;
  /** As it was typed, until the field is left with a text that reads. */
  typed: string | null;
  /** The instant that it stands for, read when it was typed: "Tomorrow" is another day by then. */
  start: string | null;
  /** The day on which the typed text means that. */
  typedOn: string;
}

export const emptyRow = (id: number): CounterRow => ({ id, typed: null, start: null, typedOn: "" });

export function typeRow(row: CounterRow, typed: string, now: Date): CounterRow {
  const read = parseWeekDayClock(typed, now);
  return {
    ...row,
    typed,
    start: read && localInstant(read.date, read.time),
    typedOn: ymdLocal(now),
  };
}

/** Writes what was read as the phone would; a text that doesn't read stays, to be mended. */
export const leaveRow = (row: CounterRow): CounterRow =>
  row.start || !row.typed?.trim() ? { ...row, typed: null } : row;

export function rowText({ typed, start, typedOn }: CounterRow, now: Date): string {
  if (!start) return typed ?? "";
  return typed !== null && typedOn === ymdLocal(now) ? typed : weekDayClock(start, now);
}

/** The starts to send: none while a row says something else than a time to come. */
export function startsOf(rows: readonly CounterRow[], now: Date): string[] {
  const filled = rows.filter(({ typed, start }) => start || typed?.trim());
  const starts = filled.flatMap(({ start }) => (start && isFutureInstant(start, now) ? start : []));
  return starts.length === filled.length ? starts : [];
}
