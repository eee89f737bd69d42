import { lengthLabel, lengthMinutes } from "../battlezone/core/fight-length";
import {
  clockFromDate,
  dateFromClock,
  isFutureInstant,
  localInstant,
  shortClock,
  ymdLocal,
} from "./local-instant";

test.each([
  ["2026-03-01", "19:30", "2026-03-01T19:30:00.000Z"],
  ["2026-07-01", "00:30", "2026-06-30T23:30:00.000Z"],
  [" 2026-03-01 ", " 7:05 ", "2026-03-01T07:05:00.000Z"],
  ["2026-02-30", "10:00", null],
  ["2026-13-01", "10:00", null],
  ["2026-3-01", "10:00", null],
  ["2026-03-01", "24:00", null],
  ["2026-03-01", "7:60", null],
  ["2026-03-01", "7:5", null],
  ["2026-03-29", "01:30", null],
  ["", "", null],
])("localInstant(%j, %j) is %j", (date, clock, instant) => {
  expect(localInstant(date, clock)).toBe(instant);
});

test.each([
  ["2026-06-30T23:05:40Z", "0:05"],
  ["2026-06-30T08:05:40Z", "9:05"],
  ["2026-06-30T18:05:40Z", "19:05"],
  ["soon", ""],
])("the short clock of %s is %j", (instant, clock) => expect(shortClock(instant)).toBe(clock));

test("a moment has the date and the clock of the phone's zone", () => {
  const moment = new Date("2026-06-30T23:05:40Z");
  expect([ymdLocal(moment), clockFromDate(moment)]).toEqual(["2026-07-01", "00:05"]);
});

test.each([
  ["8:15", "2026-03-01T08:15:00.000Z"],
  ["25:00", "2026-03-01T19:30:12.345Z"],
  ["", "2026-03-01T19:30:12.345Z"],
])("the clock %j on a day is %s", (clock, instant) => {
  const base = new Date("2026-03-01T19:30:12.345Z");
  expect(dateFromClock(clock, base).toISOString()).toBe(instant);
  expect(base.toISOString()).toBe("2026-03-01T19:30:12.345Z");
});

test.each([
  [999, true],
  [1000, false],
  [1001, false],
])("at %d ms a start at 1000 ms is ahead: %s", (now, isAhead) => {
  expect(isFutureInstant("1970-01-01T00:00:01Z", new Date(now))).toBe(isAhead);
  expect(isFutureInstant("soon", new Date(now))).toBe(false);
});

test.each([
  [" 15 ", 15],
  ["1", 1],
  ["60", 60],
  ["0", null],
  ["61", null],
  ["007", null],
  ["1.5", null],
  ["", null],
])("a length typed as %j is %j", (text, minutes) => {
  expect(lengthMinutes(text)).toBe(minutes);
});

test("lengths count one minute as one", () => {
  expect([1, 15].map(lengthLabel)).toEqual(["1 minute", "15 minutes"]);
});
