import { onReturn } from "../platform/app-life/app-return";
import { isolated } from "./isolated";
import { readClock, ymdLocal } from "./local-instant";

const TIME = { hour: "numeric", minute: "2-digit" } as const;
const DATE = { month: "short", day: "numeric" } as const;

/** As English writes them: another locale has its own order, and 20:00 for 8:00 PM. */
const FORMATS = {
  "8:00 PM": TIME,
  /** A time of day by itself. On any day of a zone, summer time could skip it, or another time have held. */
  "8:00 PM in UTC": { ...TIME, timeZone: "UTC" },
  Sunday: { weekday: "long" },
  Sun: { weekday: "short" },
  "Mar 1": DATE,
  "Mar 1, 2026": { ...DATE, year: "numeric" },
  "Mar 1, 8:00 PM": { ...DATE, ...TIME },
  "Sun, Mar 1": { ...DATE, weekday: "short" },
  "Sun, Mar 1, 8:00 PM": { ...DATE, ...TIME, weekday: "short" },
} as const satisfies Record<string, Intl.DateTimeFormatOptions>;
type Format = keyof typeof FORMATS;

interface LocaleFormat {
  /** "" for a time that can't be read. */
  format: (moment: Date | number | string) => string;
}

/** Kept, because a phone takes milliseconds to make one and a thread writes a time on each message. */
const kept = new Map<Format, LocaleFormat>();
// The user may have been in the phone's settings.
onReturn(() => kept.clear());
let keptOffset = 0;

/** Writes days and times as the phone's locale does, in its time zone, for a place among English words. */
export function localeFormat(like: Format): LocaleFormat {
  // Those that were made before the phone changed its time zone stay in the old one.
  const offset = new Date().getTimezoneOffset();
  if (offset !== keptOffset) kept.clear();
  keptOffset = offset;

  const known = kept.get(like);
  if (known) return known;
  const inLocale = new Intl.DateTimeFormat(undefined, FORMATS[like]);
  const made: LocaleFormat = {
    format(moment) {
      const date = new Date(moment);
      // `Intl` throws at such a time, which would end the page that draws it.
      return Number.isNaN(date.getTime()) ? "" : isolated(inLocale.format(date));
    },
  };
  kept.set(like, made);
  return made;
}

/** A clock such as 20:00 as the locale writes it, "" when it is none. */
export function clockLabel(clock: string): string {
  const time = readClock(clock);
  return time
    ? localeFormat("8:00 PM in UTC").format(Date.UTC(2000, 0, 1, time.hours, time.minutes))
    : "";
}

/** "Sun, Mar 1, 8:00 PM" as the locale writes it, "" for an unreadable instant. */
export const formatLocalClock = (instant: string): string =>
  localeFormat("Sun, Mar 1, 8:00 PM").format(instant);

/** "Sun, Mar 1, 8:00 PM to 8:15 PM"; the end names its day too when that is another one. */
export function formatLocalRange(start: string, end: string): string {
  const [from, to] = [formatLocalClock(start), formatLocalClock(end)];
  if (!from || !to) return "";
  const [first, last] = [new Date(start), new Date(end)];
  if (ymdLocal(first) !== ymdLocal(last)) return `${from} to ${to}`;
  const time = localeFormat("8:00 PM");
  return `${localeFormat("Sun, Mar 1").format(first)}, ${time.format(first)} to ${time.format(last)}`;
}
