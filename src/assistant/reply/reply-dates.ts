/*
 * Finds one date in a text, cuts it out and words it as day, month and year, such as "5 March
 * 2025". liftDate tries the patterns in turn on the single-spaced text; dateLabel judges the
 * match, and an empty label sends the search on to the next pattern. With or without a date, the
 * text left over loses its filler about updates.
 */
import { MONTH_NAMES } from "../../words/month-names";
import { oneSpaced } from "../../words/one-spaced";
import { TO } from "./reply-facts";
import { withoutPiece } from "./spacing";

const MONTH =
  "(?<month>jan(?:uary)?|feb(?:ruary)?|mar(?:ch)?|apr(?:il)?|may|june?|july?|aug(?:ust)?|sep(?:t(?:ember)?)?|oct(?:ober)?|nov(?:ember)?|dec(?:ember)?)";
const DAY = String.raw`(?<day>\d{1,2})`;
const ORDINAL = "(?:st|nd|rd|th)?";
/**
 * Needs four digits, so "Meeting 12 March 25" keeps its 25. Without a year the comma before it
 * isn't taken either.
 */
const YEAR_AFTER = String.raw`(?:[\s,]+(?<year>\d{4}))?`;
const SHORT_YEAR = String.raw`(?<year>\d{2,4})`;

// The order counts: the first form that gives a date wins, wherever it stands in the text.
const DATE_FORMS = [
  String.raw`\b${DAY}${ORDINAL}\s${MONTH}\.?${YEAR_AFTER}\b`,
  String.raw`\b${MONTH}\.?\s${DAY}${ORDINAL}${YEAR_AFTER}\b`,
  String.raw`\b${DAY}[/.-]${MONTH}[/.-]${SHORT_YEAR}\b`,
  String.raw`\b${DAY}[/.-](?<month>\d{1,2})[/.-]${SHORT_YEAR}\b`,
].map((form) => new RegExp(form, "i"));

const RANGE_BEFORE = new RegExp(String.raw`\d${ORDINAL}${TO}$`, "i");
const RANGE_AFTER = new RegExp(String.raw`^${TO}\d`, "i");

/** Takes the first date out of a text; `when` is empty when there is none. */
export function liftDate(text: string): { rest: string; when: string } {
  const line = oneSpaced(text);
  for (const form of DATE_FORMS) {
    // Only a form's first match is judged: once "45 March" is refused, "3 April" later in the same
    // text isn't tried by that form.
    const date = form.exec(line);
    const when = date ? dateLabel(date.groups) : "";
    if (date && when) {
      const end = date.index + date[0].length;
      const before = line.slice(0, date.index);
      // Neither end of "12–15 March" is the date.
      if (RANGE_BEFORE.test(before) || RANGE_AFTER.test(line.slice(end))) break;
      // The space or start before the word keeps "Salon 12 March" from losing its "on".
      const leadIn = /(?:^| )(?:as of|dated|on) $/i.exec(before);
      const rest = withoutPiece(line, leadIn?.index ?? date.index, end);
      return { rest: withoutFiller(rest), when };
    }
  }
  return { rest: withoutFiller(line), when: "" };
}

function dateLabel({ day = "", month = "", year = "" }: Record<string, string> = {}): string {
  const dayNumber = Number(day);
  const name = monthName(month);
  const credibleYear = fullYear(year);
  // Three numbers are often something else, such as a version.
  const isNumeric = /^\d/.test(month);
  // The length of the month isn't checked, so 31 February passes.
  if (!name || dayNumber < 1 || dayNumber > 31 || (isNumeric && !credibleYear)) return "";
  return [dayNumber, name, credibleYear].filter(Boolean).join(" ");
}

function monthName(month: string): string | undefined {
  // Letters make Number(month) NaN, so the lookup falls through to the names. "12" takes index 11,
  // and "25" finds neither.
  const start = month.slice(0, 3).toLowerCase();
  return (
    MONTH_NAMES[Number(month) - 1] ??
    MONTH_NAMES.find((name) => name.toLowerCase().startsWith(start))
  );
}

function fullYear(digits: string): string {
  // "25" becomes "2025", while "125" and an absent year become "".
  if (digits.length === 2) return `20${digits}`;
  return Number(digits) >= 1900 && Number(digits) <= 2100 ? digits : "";
}

function withoutFiller(text: string): string {
  return oneSpaced(
    text
      .replace(/\b(?:has|with) an update\b/gi, " ")
      .replace(/^updated? from /i, "")
      .replace(/^updated?$/i, ""),
  );
}
