import { ymdLocal } from "../../words/local-instant";
import { timeFormat } from "../../words/locale-time";

/** "3:04 PM" as the phone's locale writes it, "" for an unreadable instant. */
export function roomClock(instant: string): string {
  const moment = new Date(instant);
  return Number.isNaN(moment.getTime()) ? "" : timeFormat().format(moment);
}

/** "Today · Monday, 3:04 PM", and without "Today" for any other day, however long ago. */
export function roomDatePill(instant: string, now: Date): string {
  const moment = instant ? new Date(instant) : now;
  if (Number.isNaN(moment.getTime())) return "TODAY";
  const weekday = new Intl.DateTimeFormat(undefined, { weekday: "long" }).format(moment);
  const day = `${weekday}, ${timeFormat().format(moment)}`;
  return ymdLocal(moment) === ymdLocal(now) ? `Today · ${day}` : day;
}
