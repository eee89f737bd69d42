import { daysUntil } from "../../words/local-days";
import { localeFormat } from "../../words/locale-time";
import { dateLabel } from "../../words/week-day-clock";

/** "3:04 PM" as the phone's locale writes it, "" for an unreadable instant. */
export const roomClock = (instant: string): string => localeFormat("8:00 PM").format(instant);

/** "Today · Monday, 3:04 PM", "Monday, 3:04 PM" for the six days before, and "Mar 1, 3:04 PM" before these. */
export function roomDatePill(instant: string, now: Date): string {
  const moment = instant ? new Date(instant) : now;
  if (Number.isNaN(moment.getTime())) return "TODAY";
  const daysAgo = -daysUntil(moment, now);
  const day = daysAgo > 6 ? dateLabel(moment, now) : localeFormat("Sunday").format(moment);
  return `${daysAgo === 0 ? "Today · " : ""}${day}, ${localeFormat("8:00 PM").format(moment)}`;
}
