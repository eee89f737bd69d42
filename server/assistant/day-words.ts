import { daysFrom } from "./phone-time";

/** Looks for words in a text, and takes them out of it. */
export type Take = (words: RegExp) => string[] | null;

const MONTHS = "jan feb mar apr may jun jul aug sep oct nov dec".split(" ");
const MONTH = String.raw`(jan|feb|mar|apr|may|june?|july?|aug|sept?|oct|nov|dec)[a-z]*\.?`;
const WEEKDAYS = "sun mon tue wed thu fri sat".split(" ");
const WEEKDAY =
  "((?:sun|mon|tues|wednes|thurs|fri|satur)day|sun|mon|tues?|wed|thu(?:rs?)?|fri|sat)";
const DATE = String.raw`(\d{1,2})(?:st|nd|rd|th)?`;
export const UNTIL = String.raw`\s?(?:-|–|to|until|till)\s?`;

const SPAN_OF_DATES = new RegExp(
  String.raw`\b(?:from )?${DATE}(?: ${MONTH})?${UNTIL}${DATE} ${MONTH}`,
  "i",
);
const SPAN_OF_WEEKDAYS = new RegExp(String.raw`\b(?:from )?${WEEKDAY}${UNTIL}${WEEKDAY}\b`, "i");

/** Takes several days in a row, such as "24 to 26 December" or "Monday to Wednesday". */
export function takeSpan(take: Take, today: Date): { day?: Date; lastDay?: Date } {
  const dates = take(SPAN_OF_DATES);
  if (dates) {
    const [, first, firstMonth, last, lastMonth] = dates;
    const day = comingDate(first, monthNamed(firstMonth ?? lastMonth), undefined, today);
    return { day, lastDay: day && comingDate(last, monthNamed(lastMonth), undefined, day) };
  }
  const [, first, last] = take(SPAN_OF_WEEKDAYS) ?? [];
  if (!first) return {};
  const day = comingWeekday(first, today);
  return { day, lastDay: comingWeekday(last, day) };
}

type Reader = (found: string[], today: Date, isOver: boolean) => Date | undefined;

/** How people name one day. The first form that fits counts. */
const DAYS: [form: RegExp, read: Reader][] = [
  [/\b(?:the )?day after tomorrow\b/i, (_, today) => daysFrom(today, 2)],
  [/\btomorrow\b/i, (_, today) => daysFrom(today, 1)],
  [/\btoday\b/i, (_, today) => today],
  [
    /\bin (an?|\d{1,3}) (day|week)s?\b/i,
    ([, count, unit], today) => daysFrom(today, (Number(count) || 1) * (unit === "week" ? 7 : 1)),
  ],
  [
    /\b(\d{4})-(\d{2})-(\d{2})\b/,
    ([, year, month, day]) => dateOf(Number(day), Number(month) - 1, Number(year)),
  ],
  [
    new RegExp(String.raw`\b${DATE}(?: of)? ${MONTH}(?:,? (\d{4}))?\b`, "i"),
    ([, day, month, year], today) => comingDate(day, monthNamed(month), year, today),
  ],
  [
    new RegExp(String.raw`\b${MONTH} ${DATE}\b(?:,? (\d{4})\b)?`, "i"),
    ([, month, day, year], today) => comingDate(day, monthNamed(month), year, today),
  ],
  [
    /\b(\d{1,2})\/(\d{1,2})(?:\/(\d{4}))?\b/,
    ([, day, month, year], today) => comingDate(day, Number(month) - 1, year, today),
  ],
  [
    /\bthe (\d{1,2})(?:st|nd|rd|th)\b/i,
    ([, day], today) => {
      const isNextMonth = Number(day) < today.getUTCDate();
      return dateOf(Number(day), today.getUTCMonth() + Number(isNextMonth), today.getUTCFullYear());
    },
  ],
  [/\b(?:this |the )?weekend\b/i, (_, today) => comingWeekday("saturday", today)],
  [
    new RegExp(String.raw`\bnext ${WEEKDAY}\b`, "i"),
    ([, name], today) => comingWeekday(name, daysFrom(comingWeekday("sunday", today), 1)),
  ],
  [
    // The last one is meant: "sun cream on friday".
    new RegExp(String.raw`\b(?:this )?${WEEKDAY}\b(?!.*\b${WEEKDAY}\b)`, "i"),
    ([, name], today, isOver) => comingWeekday(name, isOver ? daysFrom(today, 1) : today),
  ],
];

/** Takes one day. A weekday can be today's, unless what is meant is over by now. */
export function takeDay(take: Take, today: Date, isOver: boolean): Date | undefined {
  for (const [form, read] of DAYS) {
    const found = take(new RegExp(String.raw`(?:\b(?:on|by|every|from) )?${form.source}`, "i"));
    if (found) return read(found, today, isOver);
  }
  return undefined;
}

/** January is 0. */
export const monthNamed = (name: string): number => MONTHS.indexOf(name.slice(0, 3).toLowerCase());

/** The next day of that name; the first day that counts is `from` itself. */
function comingWeekday(name: string, from: Date): Date {
  const weekday = WEEKDAYS.indexOf(name.slice(0, 3).toLowerCase());
  return daysFrom(from, (weekday - from.getUTCDay() + 7) % 7);
}

/** Without a year, the next such date from `today` on. */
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
