import { oneSpaced } from "../../words/one-spaced";
import { withoutPiece } from "./spacing";

const NUMBER = String.raw`\d[\d,]*(?:\.\d+)?`;
/** What joins "300–500" and "10 to 15", of which either half alone would be wrong. */
export const TO = String.raw`(?:[-–—]|\sto\s)`;

// The word boundaries keep "Members 12" from reading as money and "3 amazing cafes" as a time.
const CURRENCY = String.raw`(?:[$₹€£]|\b(?:rs\.?|inr))\s?`;
const SUM = String.raw`${NUMBER}(?:\s?(?:k|lakhs?|crores?|million|billion)\b)?`;
const MONEY = new RegExp(`${CURRENCY}${SUM}(?:${TO}${CURRENCY}${SUM}|[-–—]${SUM})?`, "i");

const HALF_DAY = String.raw`\s?(?:[ap]m\b|[ap]\.m\.)`;
const HOUR = String.raw`\d{1,2}(?:[:.]\d{2})?`;
const CLOCK_TIME = new RegExp(`${HOUR}${HALF_DAY}|\\d{1,2}:\\d{2}`, "i");
const TIME_RANGES = [
  String.raw`\d{1,2}:\d{2}(?:${HALF_DAY})?\s*(?:[-–—]|to)\s*\d`,
  String.raw`\d${HALF_DAY}\s*(?:[-–—]|to)\s*${HOUR}${HALF_DAY}`,
  `\\d${TO}${HOUR}${HALF_DAY}`,
].map((range) => new RegExp(range, "i"));

const UNIT = String.raw`\s?(?:°(?:[cf]\b)?|%|km/h\b|(?:km(?!/h)|mi|miles|mins?|hrs?|hours?)\b)`;
// Matches numbers without a unit too: each is then read once, however long it is. Only a measure
// has a first group, and not a named one, which the phone's `matchAll` forgets.
const MEASURE = new RegExp(
  String.raw`(?:\B[-−+])?(?:(${NUMBER}(?:(?:${UNIT})?${TO}[-−]?${NUMBER})?${UNIT})|${NUMBER})`,
  "gi",
);

const DAY_WORD = /^(?:today|tomorrow|(?:mon|tues|wednes|thurs|fri|satur|sun)day)$/i;

/** Takes the fact that says most out of a text: money before a clock time before a measure. */
export function takeFact(text: string): { fact: string; rest: string } {
  const found = MONEY.exec(text) ?? CLOCK_TIME.exec(text) ?? firstMeasure(text);
  if (!found) return { fact: "", rest: text };
  const rest = withoutPiece(text, found.index, found.index + found[0].length);
  return { fact: oneSpaced(found[0]), rest };
}

function firstMeasure(text: string): RegExpExecArray | undefined {
  for (const number of text.matchAll(MEASURE)) {
    if (number[1]) return number;
  }
  return undefined;
}

export function hasClockTime(text: string): boolean {
  return CLOCK_TIME.test(text);
}

export function hasTimeRange(text: string): boolean {
  return TIME_RANGES.some((range) => range.test(text));
}

export function isDayWord(text: string): boolean {
  return DAY_WORD.test(text);
}
