/*
 * Checks `readWhen` against a fixed moment, once for spans of days and once for single days with
 * hours. Each row gives a text, what must remain of it, and the expected day or days, with hours
 * as minutes of that day.
 */
import { readWhen } from "./when-words";

/** A Wednesday, half past ten. */
const NOW = new Date("2026-12-23T10:30:00Z");

// The second row crosses the year, so its last day must fall in 2027.
test.each([
  ["leave from 24 to 26 dec", "leave", "2026-12-24", "2026-12-26"],
  ["fair 30 december - 2 january", "fair", "2026-12-30", "2027-01-02"],
  ["camp friday to sunday", "camp", "2026-12-25", "2026-12-27"],
])("%s", (text, rest, day, lastDay) => {
  const when = readWhen(text, NOW);
  expect([when.rest, when.day, when.lastDay]).toEqual([rest, new Date(day), new Date(lastDay)]);
});

// At 10:30, 7 am on a Wednesday is over and means next week, while 7 pm still means today. In
// "11-1 pm" the 11 first reads as 23:00, which is after 13:00, so it moves back to 11:00. "10 pm
// to 1 am" ends at minute 1500, as `to` counts on past midnight.
test.each([
  ["dentist friday 4 pm", "dentist", "2026-12-25", 16 * 60, undefined],
  ["tea today at 5:15pm", "tea", "2026-12-23", 17 * 60 + 15, undefined],
  ["call Amma at 4", "call Amma", undefined, 16 * 60, undefined],
  ["swim wednesday 7 am", "swim", "2026-12-30", 7 * 60, undefined],
  ["swim wednesday 7 pm", "swim", "2026-12-23", 19 * 60, undefined],
  ["lunch next friday from 1 to 2", "lunch", "2027-01-01", 13 * 60, 14 * 60],
  ["workshop tomorrow 11-1 pm", "workshop", "2026-12-24", 11 * 60, 13 * 60],
  ["party 31 dec 10 pm to 1 am", "party", "2026-12-31", 22 * 60, 25 * 60],
  ["film tonight at 9", "film", "2026-12-23", 21 * 60, undefined],
  ["train at 16:40 on 3 January", "train", "2027-01-03", 16 * 60 + 40, undefined],
  ["run tomorrow morning for 2 hours", "run", "2026-12-24", 9 * 60, 11 * 60],
  ["stretch in 20 minutes", "stretch", "2026-12-23", 10 * 60 + 50, undefined],
  ["sun cream saturday", "sun cream", "2026-12-26", undefined, undefined],
  ["museum at the weekend", "museum", "2026-12-26", undefined, undefined],
  ["rent on the 1st", "rent", "2027-01-01", undefined, undefined],
  ["Amma's birthday on March 4", "Amma's birthday", "2027-03-04", undefined, undefined],
  ["party 31 February", "party", undefined, undefined, undefined],
  ["two tickets for 7 people", "two tickets for 7 people", undefined, undefined, undefined],
])("%s", (text, rest, day, from, to) => {
  const when = readWhen(text, NOW);
  // `toEqual` takes an undefined field for a missing one, so rows without hours pass, but an
  // unexpected `lastDay` fails.
  expect({ ...when, day: when.day?.toISOString().slice(0, 10) }).toEqual({ rest, day, from, to });
});
