import { roomClock, roomDatePill } from "./room-clock";

test.each([
  ["2026-03-02T15:04:00", "3:04 PM"],
  ["", ""],
  ["soon", ""],
])("the clock of %j reads %j", (instant, clock) => {
  expect(roomClock(instant)).toBe(clock);
});

/** A Monday, by the phone's calendar. */
const now = new Date("2026-03-02T18:30:00");

test.each([
  ["this day", "2026-03-02T00:10:00", "Today · Monday, 12:10 AM"],
  ["the day before", "2026-03-01T23:50:00", "Sunday, 11:50 PM"],
  ["a week before", "2026-02-23T18:30:00", "Feb 23, 6:30 PM"],
  ["no time at all", "", "Today · Monday, 6:30 PM"],
  ["an unreadable time", "soon", "TODAY"],
])("a thread that begins on %s says so", (_, instant, pill) => {
  expect(roomDatePill(instant, now)).toBe(pill);
});

test("an instant of another time zone counts by the phone's own day", () => {
  const instant = new Date("2026-03-02T00:10:00").toISOString().replace("Z", "+00:00");
  expect(roomDatePill(instant, now)).toBe("Today · Monday, 12:10 AM");
});
