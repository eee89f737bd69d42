import { unisolated } from "./isolated";
import { latinDigits } from "./latin-digits";
import { daysFrom, daysUntil, NEAR_DAYS, nextSevenDays } from "./local-days";
import { clockText, localInstant, readClock, ymdLocal } from "./local-instant";
import { clockLabel, localeFormat } from "./locale-time";
import { oneSpaced } from "./one-spaced";

interface DayClock {
  /** YYYY-MM-DD in the phone's time zone. */
  date: string;
  /** HH:MM on a 24-hour scale. */
  time: string;
}

/**
 * "Today, 8:00 PM", "Tomorrow, 8:00 PM" or "Friday, 8:00 PM", and "Mar 1, 8:00 PM" for all but the next seven
 * days; "" for an unreadable instant.
 */
export function weekDayClock(instant: string, now: Date): string {
  const moment = new Date(instant);
  if (Number.isNaN(moment.getTime())) return "";
  return `${dayLabel(moment, now)}, ${localeFormat("8:00 PM").format(moment)}`;
}

/** A date that is typed lies at most so many days ahead: one that has just passed isn't meant for the next year. */
const DATED_DAYS = 183;

/**
 * Reads what `weekDayClock` writes for today and the days after it, also as people type or say it:
 * "tomorrow 8 pm", "Fri at 20:00", "8 PM today", "Mar 1, 8 PM".
 */
export function parseWeekDayClock(text: string, now: Date): DayClock | null {
  const typed = comparable(text);
  const week = nextSevenDays(now);
  for (const [distance, day] of daysFrom(now, DATED_DAYS).entries()) {
    const near = week[distance]?.label;
    const names = [
      ...(near ? [near] : []),
      // The name of today's weekday may be meant for the next week.
      ...(near && distance > 0 ? written(day, ["Sunday", "Sun"]) : []),
      // Only dates whose number was typed: half a year of them takes long to write.
      ...(typed.includes(`${day.getDate()}`)
        ? written(day, ["Mar 1", "Mar 1, 2026", "Sun, Mar 1"])
        : []),
    ];
    for (const name of names) {
      const time = besides(comparable(name), typed);
      if (!time) continue;
      const date = ymdLocal(day);
      const clock = typedClock(time) ?? localeClock(time);
      if (clock) return localInstant(date, clock) ? { date, time: clock } : null;
    }
  }
  return null;
}

const written = (day: Date, likes: readonly Parameters<typeof localeFormat>[0][]) =>
  likes.map((like) => localeFormat(like).format(day));

/** What stands before or behind the name of a day; "" where that is missing. */
function besides(day: string, text: string): string {
  // "Mar 12" doesn't begin with "Mar 1".
  const isCut = (one = "", next = "") => /\d/.test(one) && /\d/.test(next);
  if (text.startsWith(day) && !isCut(day.at(-1), text[day.length])) {
    return text.slice(day.length).replace(/^(?: ?,)? ?(?:at )?/, "");
  }
  if (text.endsWith(day) && !isCut(text.at(-day.length - 1), day[0])) {
    return text.slice(0, -day.length).replace(/(?:,| ?on)? ?$/, "");
  }
  return "";
}

export function dayLabel(day: Date, now: Date): string {
  const distance = daysUntil(day, now);
  if (distance < 0 || distance > 6) return dateLabel(day, now);
  return NEAR_DAYS[distance] ?? localeFormat("Sunday").format(day);
}

/** "Mar 1", with its year in another one; "" for a day that can't be read. */
export function dateLabel(day: Date, now: Date): string {
  const isThisYear = day.getFullYear() === now.getFullYear();
  return localeFormat(isThisYear ? "Mar 1" : "Mar 1, 2026").format(day);
}

/** Locales write several kinds of blanks, people type one; and keyboards write digits and ":" of their own. */
function comparable(text: string): string {
  return oneSpaced(latinDigits(unisolated(text).normalize("NFKC"))).toLowerCase();
}

/** "8:00 pm", "8.00 p.m.", "8 pm" or "20:00" as HH:MM. */
function typedClock(time: string): string | null {
  const parts = /^(\d\d?)(?:[:.](\d\d))? ?(?:([ap])\.?m\.?)?$/.exec(time);
  if (!parts) return null;
  const [, hours, minutes = "00", marker] = parts;
  // "8" alone may be meant for the evening.
  if (!marker && !parts[2]) return null;
  if (marker && (+hours < 1 || +hours > 12)) return null;
  const fullHours = marker ? (+hours % 12) + (marker === "p" ? 12 : 0) : hours;
  const clock = readClock(`${fullHours}:${minutes}`);
  return clock && clockText(clock);
}

/** The clock that the phone's locale writes like this. */
function localeClock(time: string): string | null {
  // Each locale writes three or four digits; a text that is still being typed saves the search.
  if (!/^\P{Nd}*(\p{Nd}\P{Nd}*){3,4}$/u.test(time)) return null;
  for (let minute = 0; minute < 24 * 60; minute += 1) {
    const clock = clockText({ hours: Math.floor(minute / 60), minutes: minute % 60 });
    if (comparable(clockLabel(clock)) === time) return clock;
  }
  return null;
}
