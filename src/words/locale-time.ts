import { onReturn } from "../platform/app-life/app-return";
import { dateFromClock, readClock, ymdLocal } from "./local-instant";

const TIME = { hour: "numeric", minute: "2-digit" } as const;
const DAY = { weekday: "short", month: "short", day: "numeric" } as const;

/** Kept, because a phone takes milliseconds to make one and a thread writes a time on each message. */
let kept: { format: Intl.DateTimeFormat; offset: number } | undefined;
onReturn(() => {
  // The user may have been in the phone's settings.
  kept = undefined;
});

/** Writes times as the phone's locale does: "8:00 PM" or "20:00". */
export function timeFormat(): Intl.DateTimeFormat {
  // One that was made before the phone changed its time zone stays in the old one.
  const offset = new Date().getTimezoneOffset();
  if (kept?.offset !== offset) {
    kept = { format: new Intl.DateTimeFormat(undefined, TIME), offset };
  }
  return kept.format;
}

/** A clock such as 20:00 as the locale writes it, "" when it is none. */
export function clockLabel(clock: string): string {
  // A fixed day, since summer time may skip the clock today.
  return readClock(clock) ? timeFormat().format(dateFromClock(clock, new Date(2000, 0, 1))) : "";
}

/** "Sun, Mar 1, 8:00 PM" as the locale writes it, "" for an unreadable instant. */
export function formatLocalClock(instant: string): string {
  const moment = new Date(instant);
  if (Number.isNaN(moment.getTime())) return "";
  return new Intl.DateTimeFormat(undefined, { ...DAY, ...TIME }).format(moment);
}

/** "Sun, Mar 1, 8:00 PM to 8:15 PM"; the end names its day too when that is another one. */
export function formatLocalRange(start: string, end: string): string {
  const [from, to] = [formatLocalClock(start), formatLocalClock(end)];
  if (!from || !to) return "";
  const [first, last] = [new Date(start), new Date(end)];
  if (ymdLocal(first) !== ymdLocal(last)) return `${from} to ${to}`;
  const day = new Intl.DateTimeFormat(undefined, DAY).format(first);
  return `${day}, ${timeFormat().format(first)} to ${timeFormat().format(last)}`;
}
