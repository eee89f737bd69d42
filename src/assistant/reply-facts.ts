import { oneSpaced, withoutPiece } from "./spacing";

const NUMBER = String.raw`\d[\d,]*(?:\.\d+)?`;
// "300–500" is one amount: either half alone would be wrong.
const AMOUNT = `${NUMBER}(?:[-–—]${NUMBER})?`;
const SCALE = "(?:k|lakhs?|crores?|million|billion)";
const UNIT = String.raw`(?:°(?:[cf]\b)?|%|km/h\b|(?:km(?!/h)|mi|miles|mins?|hrs?|hours?)\b)`;

// The word boundaries keep "Members 12" from reading as money and "3 amazing cafes" as a time.
const MONEY = new RegExp(String.raw`(?:[$₹€£]|\b(?:rs\.?|inr))\s?${AMOUNT}(?:\s?${SCALE}\b)?`, "i");
const CLOCK_TIME = /\d{1,2}:\d{2}(?:\s?[ap]m\b)?|\d{1,2}\s?[ap]m\b/i;
// Matches amounts without a unit too: each is then read once, however long it is.
const MEASURE = new RegExp(String.raw`(?:\B[-−+])?${AMOUNT}(?<unit>\s?${UNIT})?`, "gi");

const TIME_RANGES = [
  /\d{1,2}:\d{2}(?:\s?[ap]m)?\s*(?:[-–—]|to)\s*\d/i,
  /\d\s?[ap]m\s*(?:[-–—]|to)\s*\d{1,2}(?::\d{2})?\s?[ap]m\b/i,
];

const DAY_WORD = /^(?:today|tomorrow|(?:mon|tues|wednes|thurs|fri|satur|sun)day)$/i;

/** Takes the fact that says most out of a text: money before a clock time before a measure. */
export function takeFact(text: string): { fact: string; rest: string } {
  const found = MONEY.exec(text) ?? CLOCK_TIME.exec(text) ?? firstMeasure(text);
  if (!found) return { fact: "", rest: text };
  const rest = withoutPiece(text, found.index, found.index + found[0].length);
  return { fact: oneSpaced(found[0]), rest };
}

function firstMeasure(text: string): RegExpExecArray | undefined {
  for (const amount of text.matchAll(MEASURE)) {
    if (amount.groups?.unit) return amount;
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
