// Local dates are texts like 2026-03-01 and clocks like 19:30, both in the phone's time zone.
// Instants are ISO texts, those made here in UTC.

/** The instant of a local date and clock, or null when there is no such time. */
export function localInstant(date: string, clock: string): string | null {
  const day = /^(\d{4})-(\d\d)-(\d\d)$/.exec(date.trim());
  const time = readClock(clock);
  if (!day || !time) return null;
  const moment = new Date(+day[1], +day[2] - 1, +day[3], time.hours, time.minutes);
  // 31 April has rolled over into May, and a clock that summer time skips has moved by an hour.
  const isSame = ymdLocal(moment) === day[0] && clockFromDate(moment) === clockText(time);
  return isSame ? moment.toISOString() : null;
}

export function isFutureInstant(instant: string, now: Date): boolean {
  return Date.parse(instant) > now.getTime();
}

export function ymdLocal(moment: Date): string {
  const year = String(moment.getFullYear()).padStart(4, "0");
  return `${year}-${twoDigits(moment.getMonth() + 1)}-${twoDigits(moment.getDate())}`;
}

export function clockFromDate(moment: Date): string {
  return clockText({ hours: moment.getHours(), minutes: moment.getMinutes() });
}

/** An instant by the phone's clock, as short as it goes: "9:05". "" for one that can't be read. */
export function shortClock(instant: string): string {
  const moment = new Date(instant);
  return Number.isNaN(moment.getTime()) ? "" : clockFromDate(moment).replace(/^0/, "");
}

/** The day of `base` at that clock; `base` itself when the clock is none. */
export function dateFromClock(clock: string, base = new Date()): Date {
  const moment = new Date(base);
  const time = readClock(clock);
  if (time) moment.setHours(time.hours, time.minutes, 0, 0);
  return moment;
}

interface ClockTime {
  hours: number;
  minutes: number;
}

export function readClock(clock: string): ClockTime | null {
  const parts = /^(\d\d?):(\d\d)$/.exec(clock.trim());
  const time = parts && { hours: +parts[1], minutes: +parts[2] };
  return time && time.hours < 24 && time.minutes < 60 ? time : null;
}

export function clockText({ hours, minutes }: ClockTime): string {
  return `${twoDigits(hours)}:${twoDigits(minutes)}`;
}

function twoDigits(value: number): string {
  return String(value).padStart(2, "0");
}
