import { HOUR, MINUTE } from "../clock";
import { type Take, takeDay, takeSpan, UNTIL } from "./day-words";
import { dayOf } from "./phone-time";

/**
 * What a text says about time. Moments are dates whose UTC fields show the phone's clock, as
 * `phoneTime` gives them.
 */
export interface When {
  /** The beginning of the day that is meant. */
  day?: Date;
  /** The beginning of the last day, when several are meant. */
  lastDay?: Date;
  /** When it begins and ends, in minutes of that day. */
  from?: number;
  to?: number;
  /** The text without all that. */
  rest: string;
}

/** A clock time that can be nothing else, and a number that "from" or "at" makes one. */
const CLOCK = String.raw`(?:\d{1,2}(?:[:.]\d{2})?\s?[ap]\.?m\b\.?|\d{1,2}:\d{2}|noon)`;
const HOURS = String.raw`\d{1,2}(?:[:.]\d{2})?`;

const RANGES = [
  new RegExp(String.raw`\b(?:from |at )?(${CLOCK}|${HOURS})${UNTIL}(${CLOCK})`, "i"),
  new RegExp(String.raw`\bfrom (${HOURS})${UNTIL}(${HOURS})\b`, "i"),
];
const TIMES = [
  new RegExp(String.raw`(?:\b(?:at|by|from) |@ ?|\b)(${CLOCK})`, "i"),
  new RegExp(String.raw`(?:\bat |@ ?)(${HOURS})\b(?![:/])`, "i"),
];
const LENGTH = /\bfor (an?|half an|\d+(?:\.\d)?) ?(hours?|hrs?|minutes?|mins?)\b/i;
const SOON = /\bin (an?|half an|\d+) (hours?|hrs?|minutes?|mins?)\b/i;
const PART =
  /(?:\b(?:in the|this) |(?<=\b(?:tomorrow|\w+day) ))(morning|afternoon|evening|night)\b/i;
/** When each part of a day begins for those who name no hour. */
const PARTS: Record<string, number> = { morning: 9, afternoon: 14, evening: 18, night: 20 };
const HALF_DAY = 12 * 60;

/** Finds the day and the hours in a text such as "dentist friday 4 pm". */
export function readWhen(text: string, now: Date): When {
  const today = dayOf(now);
  const minuteNow = Math.floor((now.getTime() - today.getTime()) / MINUTE);
  let rest = text.replace(/\btonight\b/i, "today in the evening").replace(/\s+/g, " ");
  const take: Take = (words) => {
    const found = words.exec(rest);
    if (found) rest = rest.replace(found[0], " ");
    return found;
  };

  const soon = take(SOON);
  if (soon) return { day: today, from: minuteNow + minutesIn(soon), rest: tidy(rest) };

  // Before the hours, which "from 24 to 26 December" would look like.
  const span = takeSpan(take, today);
  const hours = takeHours(take);
  const isOver = hours.from !== undefined && hours.from <= minuteNow;
  const days = span.day ? span : { day: takeDay(take, today, isOver) };
  return { ...days, ...hours, rest: tidy(rest) };
}

function takeHours(take: Take): { from?: number; to?: number } {
  const part = take(PART)?.[1].toLowerCase();
  const length = take(LENGTH);
  const range = takeFirst(RANGES, take);
  const time = range ?? takeFirst(TIMES, take);
  const half = part && (part === "morning" ? "a" : "p");

  const named = part ? PARTS[part] * 60 : undefined;
  let from = time ? minuteOf(time[1], half ?? halfIn(range?.[2])) : named;
  if (from === undefined) return {};
  if (length) return { from, to: from + minutesIn(length) };

  let to = range ? minuteOf(range[2], half) : undefined;
  if (to !== undefined && from >= to) {
    // "From 11 to 1 pm" begins in the morning; "from 10 pm to 1 am" ends on the next day.
    if (from >= HALF_DAY && !halfIn(time?.[1])) from -= HALF_DAY;
    else to += 2 * HALF_DAY;
  }
  return { from, to };
}

function takeFirst(forms: RegExp[], take: Take) {
  for (const form of forms) {
    const found = take(form);
    if (found) return found;
  }
  return undefined;
}

/** Without the small words and commas that stood around a time. */
const tidy = (text: string): string =>
  text
    .replace(/\s+/g, " ")
    .replace(/^[\s,;:.-]+|(?:\s|,|;|:|-|\b(?:on|at|from|by)(?=\s*$))+$/gi, "")
    .trim();

const halfIn = (time?: string) => time?.match(/([ap])\.?m/i)?.[1].toLowerCase();

/** The minute of the day that a clock time names. A bare "4" is in the afternoon. */
function minuteOf(time: string, half?: string): number | undefined {
  if (/noon/i.test(time)) return HALF_DAY;
  const [, hours = "", minutes = "0"] = /(\d+)(?:[:.](\d+))?/.exec(time) ?? [];
  const hour = Number(hours);
  if (hour > 23 || Number(minutes) > 59) return undefined;
  const isBare = hour < 13 && !hours.startsWith("0");
  const meant = halfIn(time) ?? (isBare ? (half ?? (hour < 8 || hour === 12 ? "p" : "a")) : "");
  return (meant ? (hour % 12) + (meant === "p" ? 12 : 0) : hour) * 60 + Number(minutes);
}

function minutesIn([, count, unit]: string[]): number {
  const amount = /^half/i.test(count) ? 0.5 : Number(count) || 1;
  return amount * (/^h/i.test(unit) ? HOUR / MINUTE : 1);
}
