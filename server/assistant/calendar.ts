import { type Account, accountStateOf } from "../accounts";
import { DAY } from "../clock";
import { type Fields, textOf } from "../http";
import type { World } from "../world";
import { phoneTime } from "./phone-time";

/** An event of the phone's calendar. Its times are as `phoneTime` gives them. */
export interface PhoneEvent {
  title: string;
  location: string;
  isAllDay: boolean;
  from: Date;
  to: Date;
}

export const calendarOf = accountStateOf(() => ({ isOn: false, events: [] as PhoneEvent[] }));

/** Each upload tells all that stands in the calendar now: what it leaves out is gone. */
export function takeEvents(world: World, account: Account, sent: Fields[]): void {
  const events = new Map<string, PhoneEvent>();
  for (const entry of sent) {
    const [fingerprint, title, location, starts, ends] = [
      entry.fingerprint,
      entry.title,
      entry.location,
      entry.starts_at,
      entry.ends_at,
    ].map((value) => textOf(value).trim());
    const isAllDay = entry.all_day === true;
    const from = timeOf(world, account, starts, isAllDay);
    if (!fingerprint || !title || !from) continue;

    const last = timeOf(world, account, ends, isAllDay) ?? from;
    const to = new Date(Math.max(from.getTime(), last.getTime()) + (isAllDay ? DAY : 0));
    events.set(fingerprint, { title, location, isAllDay, from, to });
  }
  calendarOf(world, account).events = [...events.values()].sort(
    (a, b) => a.from.getTime() - b.from.getTime(),
  );
}

function timeOf(world: World, account: Account, iso: string, isAllDay: boolean): Date | undefined {
  // A date holds wherever the phone is, and so does a time that names no zone.
  const isLocal = isAllDay || !/(?:Z|[+-]\d{2}:?\d{2})$/.test(iso);
  const local = isAllDay ? iso.slice(0, "2026-12-24".length) : `${iso}Z`;
  const time = Date.parse(isLocal ? local : iso);
  if (Number.isNaN(time)) return undefined;
  return isLocal ? new Date(time) : phoneTime(world, account, time);
}
