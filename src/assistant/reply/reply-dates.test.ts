/*
 * Checks liftDate through tables of texts: what it leaves, how it words the date, and which texts
 * hold no date for it. The last two tables look only at the rest, where marks and filler words
 * around a lifted date have to go.
 */
import { liftDate } from "./reply-dates";

test.each([
  ["Dentist on 12 March at 10:00", "Dentist at 10:00", "12 March"],
  ["Paid 12th Mar. 2025 to the grocer", "Paid to the grocer", "12 March 2025"],
  ["Delivered March 5, 2025", "Delivered", "5 March 2025"],
  ["Paid on Dec. 3rd, in cash", "Paid, in cash", "3 December"],
  ["Due 5 Sept", "Due", "5 September"],
  ["Due 5.3.25", "Due", "5 March 2025"],
  ["Salon 12 March", "Salon", "12 March"],
  ["Meeting 12 March 25", "Meeting 25", "12 March"],
  ["Rent, 31 Feb", "Rent", "31 February"],
  ["as of 1 Jan 1850", "", "1 January"],
  ["Renewed 12-Mar-202", "Renewed", "12 March"],
])("%j leaves %j and lifts %j", (text, rest, when) => {
  // A year such as 1850 or 202 is cut out with the date but left out of its label.
  expect(liftDate(text)).toEqual({ rest, when });
});

test.each([
  "Due 12/25/2025",
  "Due 2025-03-05",
  "Version 3/12/125",
  "May 2025 report",
  "45 March, 3 April",
  "5 marching bands",
  "Goa, 12–15 March",
  "Goa from 5th to 7th April, 3 pm",
  "Goa, March 12-15, 2026",
])("%j holds no date", (text) => {
  // A refused date leaves the text whole: 25 is no month, and "12–15 March" is a stretch of days.
  expect(liftDate(text)).toEqual({ rest: text, when: "" });
});

test.each([
  ["Arrives on 12 March.", "Arrives"],
  ["Offsite (12 March)", "Offsite"],
  ["12 March.", ""],
  ["12 March: -5°C", "-5°C"],
  ["Flight, 12 March, 6 am", "Flight, 6 am"],
  ["Last spoke on 2 Jan; wants the deck", "Last spoke; wants the deck"],
  ["Lunch (moved to 12 March) with Bo", "Lunch (moved to) with Bo"],
])("no stray mark stays of %j", (text, rest) => {
  expect(liftDate(text).rest).toBe(rest);
});

test.each([
  ["Order has an update 12-Mar-25", "Order"],
  ["Updated", ""],
  ["Update from the courier", "the courier"],
])("the filler of %j goes", (text, rest) => {
  expect(liftDate(text).rest).toBe(rest);
});
