import { DAY, HOUR, MINUTE } from "../clock";

/**
 * What a text says about time. Moments are dates whose UTC fields show the phone's clock, as
 * `phoneTime` gives them.
 */
export interface When {
  /** The beginning of the day that is meant. */
  day?: Date;
  /** When it begins and ends, in minutes of that day. */
  from?: number;
  to?: number;
  /** The text without all that. */
  rest: string;
}

const MONTHS = "jan feb mar apr may jun jul aug sep oct nov dec".split(" ");
const MONTH = String.raw`(jan|feb|mar|apr|may|june?|july?|aug|sept?|oct|nov|dec)[a-z]*\.?`;
const WEEKDAYS = "sun mon tue wed thu fri sat".split(" ");
const WEEKDAY =
  "((?:sun|mon|tues|wednes|thurs|fri|satur)day|sun|mon|tues?|wed|thu(?:rs?)?|fri|sat)";
const NUMBER_OF_DAY = String.raw`(\d{1,2})(?:st|nd|rd|th)?`;

/** A clock time that can be nothing else, and a number that "from" or "at" makes one. */
const CLOCK = String.raw`(?:\d{1,2}(?:[:.]\d{2})?\s?[ap]\.?m\b\.?|\d{1,2}:\d{2}|noon)`;
const HOURS = String.raw`\d{1,2}(?:[:.]\d{2})?`;
const UNTIL = String.raw`\s?(?:-|–|to|until|till)\s?`;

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

type Reader = (found: string[], today: Date, isOver: boolean) => Date | undefined;

/** How people name a day. The first form that fits counts. */
const DAYS: [form: RegExp, read: Reader][] = [
  [/\b(?:the )?day after tomorrow\b/i, (_, today) => daysFrom(today, 2)],
  [/\btomorrow\b/i, (_, today) => daysFrom(today, 1)],
  [/\btoday\b/i, (_, today) => today],
  [
    /\bin (an?|\d{1,3}) (day|week)s?\b/i,
    ([, count, unit], today) => daysFrom(today, amountOf(count) * (unit === "week" ? 7 : 1)),
  ],
  [
    /\b(\d{4})-(\d{2})-(\d{2})\b/,
    ([, year, month, day]) => dateOf(Number(day), Number(month) - 1, Number(year)),
  ],
  [
    new RegExp(String.raw`\b${NUMBER_OF_DAY}(?: of)? ${MONTH}(?:,? (\d{4}))?\b`, "i"),
    ([, day, month, year], today) => comingDate(day, monthOf(month), year, today),
  ],
  [
    new RegExp(String.raw`\b${MONTH} ${NUMBER_OF_DAY}\b(?:,? (\d{4})\b)?`, "i"),
    ([, month, day, year], today) => comingDate(day, monthOf(month), year, today),
  ],
  [
    /\b(\d{1,2})\/(\d{1,2})(?:\/(\d{4}))?\b/,
    ([, day, month, year], today) => comingDate(day, Number(month) - 1, year, today),
  ],
  [
    /\bthe (\d{1,2})(?:st|nd|rd|th)\b/i,
    ([, day], today) => {
      const [year, month] = [today.getUTCFullYear(), today.getUTCMonth()];
      return dateOf(Number(day), month + (Number(day) < today.getUTCDate() ? 1 : 0), year);
    },
  ],
  [
    new RegExp(String.raw`\bnext ${WEEKDAY}\b`, "i"),
    ([, name], today) => {
      const monday = daysFrom(today, 7 - ((today.getUTCDay() + 6) % 7));
      return daysFrom(monday, (weekdayOf(name) + 6) % 7);
    },
  ],
  [
    new RegExp(String.raw`\b(?:this )?${WEEKDAY}\b(?!.*\b${WEEKDAY}\b)`, "i"),
    ([, name], today, isOver) => {
      const away = (weekdayOf(name) - today.getUTCDay() + 7) % 7;
      return daysFrom(today, away === 0 && isOver ? 7 : away);
    },
  ],
];

/** Finds the day and the hours in a text such as "dentist friday 4 pm". */
export function readWhen(text: string, now: Date): When {
  const today = new Date(now.getTime() - (now.getTime() % DAY));
  const minuteNow = Math.floor((now.getTime() - today.getTime()) / MINUTE);
  let rest = text.replace(/\btonight\b/i, "today in the evening").replace(/\s+/g, " ");
  const take = (form: RegExp) => {
    const found = form.exec(rest);
    if (found) rest = rest.replace(found[0], " ");
    return found;
  };

  const soon = take(SOON);
  if (soon) {
    const from = minuteNow + minutesIn(soon);
    return { day: today, from, rest: tidy(rest) };
  }

  const part = take(PART)?.[1].toLowerCase();
  const length = take(LENGTH);
  const range = takeFirst(RANGES, take);
  const time = range ?? takeFirst(TIMES, take);
  const half = part && (part === "morning" ? "a" : "p");

  let to = range ? minuteOf(range[2], half) : undefined;
  let from = time ? minuteOf(time[1], half ?? halfIn(range?.[2])) : undefined;
  // "From 11 to 1 pm" begins in the morning.
  if (from !== undefined && to !== undefined && from >= to) {
    if (from - 12 * 60 >= 0 && !halfIn(time?.[1])) from -= 12 * 60;
    else to += 24 * 60;
  }
  if (from === undefined && part) from = PARTS[part] * 60;
  if (from !== undefined && length) to = from + minutesIn(length);

  const isOver = from !== undefined && from <= minuteNow;
  const day = takeDay(take, today, isOver);
  return { day, from, to, rest: tidy(rest) };
}

function takeDay(take: (form: RegExp) => string[] | null, today: Date, isOver: boolean) {
  for (const [form, read] of DAYS) {
    const found = take(new RegExp(String.raw`(?:\b(?:on|by) )?${form.source}`, form.flags));
    if (found) return read(found, today, isOver);
  }
  return undefined;
}

function takeFirst(forms: RegExp[], take: (form: RegExp) => string[] | null) {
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
  if (/noon/i.test(time)) return 12 * 60;
  const [, hours = "", minutes = "0"] = /(\d+)(?:[:.](\d+))?/.exec(time) ?? [];
  const hour = Number(hours);
  if (hour > 23 || Number(minutes) > 59) return undefined;
  const isBare = hour < 13 && !hours.startsWith("0");
  const meant = halfIn(time) ?? (isBare ? (half ?? (hour < 8 || hour === 12 ? "p" : "a")) : "");
  return (meant ? (hour % 12) + (meant === "p" ? 12 : 0) : hour) * 60 + Number(minutes);
}

function minutesIn([, count, unit]: string[]): number {
  return amountOf(count) * (/^h/i.test(unit) ? HOUR / MINUTE : 1);
}

function amountOf(count: string): number {
  if (/^half/i.test(count)) return 0.5;
  return Number(count) || 1;
}

const monthOf = (name: string): number => MONTHS.indexOf(name.slice(0, 3).toLowerCase());

const weekdayOf = (name: string): number => WEEKDAYS.indexOf(name.slice(0, 3).toLowerCase());

const daysFrom = (day: Date, count: number): Date => new Date(day.getTime() + count * DAY);

/** Without a year, the next such date. */
function comingDate(day: string, month: number, year: string | undefined, today: Date) {
  const date = dateOf(Number(day), month, Number(year ?? today.getUTCFullYear()));
  if (!date || year || date >= today) return date;
  return dateOf(Number(day), month, today.getUTCFullYear() + 1);
}

/** Nothing for a day that its month doesn't have. */
function dateOf(day: number, month: number, year: number): Date | undefined {
  const date = new Date(Date.UTC(year, month, day));
  return date.getUTCDate() === day ? date : undefined;
}
