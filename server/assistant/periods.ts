import { monthNamed } from "./day-words";
import { dayName, dayOf, daysFrom } from "./phone-time";
import { readWhen } from "./when-words";

/** Some days in a row. Moments are as `phoneTime` gives them. */
export interface Period {
  /** As it stands in a sentence: "today", "last week", "on Monday 21 December". */
  name: string;
  from: Date;
  /** The beginning of the day after it. */
  to: Date;
  /** The text without it. */
  rest: string;
}

type Looks = "back" | "ahead";
type Span = (today: Date, looks: Looks) => [from: Date, to: Date];

const monthFrom = (day: Date, count: number): Date =>
  new Date(Date.UTC(day.getUTCFullYear(), day.getUTCMonth() + count));

const days =
  (first: number, after: number): Span =>
  (today) => [daysFrom(today, first), daysFrom(today, after)];
/** Weeks begin on Monday. */
const week =
  (first: number, after: number): Span =>
  (today) => {
    const monday = daysFrom(today, -((today.getUTCDay() + 6) % 7));
    return [daysFrom(monday, first), daysFrom(monday, after)];
  };
/** On a Monday, who looks back means the weekend that has just been. */
const weekend: Span = (today, looks) => {
  const isToCome = today.getUTCDay() % 6 > 0;
  return (isToCome && looks === "back" ? week(-2, 0) : week(5, 7))(today, looks);
};
const month =
  (ahead: number): Span =>
  (today) => [monthFrom(today, ahead), monthFrom(today, ahead + 1)];

const SPANS: [words: string, span: Span][] = [
  ["today|tonight|my day", days(0, 1)],
  ["yesterday", days(-1, 0)],
  ["tomorrow", days(1, 2)],
  ["last week", week(-7, 0)],
  ["next week", week(7, 14)],
  ["(?:this |the |last )?weekend", weekend],
  ["(?:this |the |my )?week", week(0, 7)],
  ["last month", month(-1)],
  ["next month", month(1)],
  ["(?:this |the )?month", month(0)],
];

const MONTH =
  /\b(?:in|for|during) (january|february|march|april|may|june|july|august|september|october|november|december)\b(?! \d)/i;

const monthName = (day: Date): string =>
  day.toLocaleDateString("en-GB", { month: "long", timeZone: "UTC" });

/** The month of a moment. */
export function monthOf(now: Date): Pick<Period, "from" | "to"> {
  return { from: monthFrom(now, 0), to: monthFrom(now, 1) };
}

/**
 * The days that a question is about; undefined when it names none. "On Monday" is the last one for who
 * looks back, and the next one for who looks ahead.
 */
export function periodIn(text: string, now: Date, looks: Looks): Period | undefined {
  const today = dayOf(now);
  for (const [words, span] of SPANS) {
    const found = new RegExp(
      String.raw`(?:\b(?:for|on|in|of|from|over) )?\b(${words})\b`,
      "i",
    ).exec(text);
    if (!found || /day after tomorrow/i.test(text)) continue;
    const [from, to] = span(today, looks);
    const name = found[1]
      .toLowerCase()
      .replace("my day", "today")
      .replace(/^(?:the |my )?(?=week|month)/, "this ");
    return { name, from, to, rest: text.replace(found[0], " ") };
  }

  const last = /\b(?:(?:for|in|over|from) )?(?:the )?(?:last|past) (\d{1,3}) days\b/i.exec(text);
  if (last) {
    const from = daysFrom(today, 1 - Number(last[1]));
    const name = `in the last ${last[1]} days`;
    return { name, from, to: daysFrom(today, 1), rest: text.replace(last[0], " ") };
  }

  const named = MONTH.exec(text);
  if (named) {
    const ahead = (monthNamed(named[1]) - today.getUTCMonth() + 12) % 12;
    const from = monthFrom(today, looks === "back" && ahead > 0 ? ahead - 12 : ahead);
    return {
      name: `in ${monthName(from)}`,
      from,
      to: monthFrom(from, 1),
      rest: text.replace(named[0], " "),
    };
  }

  const { day, lastDay, rest } = readWhen(text, now);
  if (!day) return undefined;
  const meant = (found: Date) => (looks === "back" && day > today ? lastSuch(found, text) : found);
  const from = meant(day);
  const until = lastDay && meant(lastDay);
  const name = until ? `from ${dayName(from)} to ${dayName(until)}` : `on ${dayName(from)}`;
  return { name, from, to: daysFrom(until ?? from, 1), rest };
}

/** `readWhen` only looks ahead. */
function lastSuch(day: Date, text: string): Date {
  if (!/\d/.test(text)) return daysFrom(day, -7);
  return new Date(Date.UTC(day.getUTCFullYear() - 1, day.getUTCMonth(), day.getUTCDate()));
}
