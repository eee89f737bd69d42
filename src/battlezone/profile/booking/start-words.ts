import { localInstant } from "../../../words/local-instant";
import { clockLabel } from "../../../words/locale-time";
import { dayLabel } from "../../../words/week-day-clock";

/**
 * "Tomorrow, 8:00 PM" for a chosen day and clock, also when summer time skips that clock; "" until both
 * are chosen.
 */
export function startWords(date: string, clock: string, now: Date): string {
  const noon = localInstant(date, "12:00");
  const time = clockLabel(clock);
  return noon && time ? `${dayLabel(new Date(noon), now)}, ${time}` : "";
}
