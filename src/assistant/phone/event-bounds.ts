import type { StagedEvent } from "../assistant-client";

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

interface Bounds {
  /** In milliseconds since 1970. */
  start: number;
  end: number;
}

type EventTimes = Pick<StagedEvent, "starts_at" | "ends_at" | "all_day">;

/** When a staged event begins and ends; null when its start can't be read. */
export function eventBounds({ starts_at, ends_at, all_day }: EventTimes): Bounds | null {
  // Whole days are kept at UTC by the calendar, whatever the phone's own time.
  const start = instantOf(all_day ? starts_at.slice(0, 10) : starts_at);
  if (start === null) return null;
  if (all_day) return { start, end: start + DAY_MS };
  const end = instantOf(ends_at);
  return { start, end: end !== null && end > start ? end : start + HOUR_MS };
}

/** The moment of an ISO date or time; null when there is no such one, as on 31 June. */
function instantOf(text: string): number | null {
  const date = text.slice(0, 10);
  const midnight = Date.parse(date);
  // Some engines let such a day roll over into the next month.
  const exists = !Number.isNaN(midnight) && new Date(midnight).toISOString().slice(0, 10) === date;
  const instant = exists ? Date.parse(text) : Number.NaN;
  return Number.isNaN(instant) ? null : instant;
}
