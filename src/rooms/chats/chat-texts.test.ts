import { liveMessageParts, liveSeasonLabel, liveShortDate } from "./chat-texts";

test.each([
  ["2026-02-28T12:00", "28 Feb", "Winter"],
  ["2026-03-01T12:00", "1 Mar", "Spring"],
  ["2026-09-05T12:00", "5 Sept", "Autumn"],
  ["2026-12-01T12:00", "1 Dec", "Winter"],
])("%s reads %s, in %s", (time, date, season) => {
  expect([liveShortDate(time), liveSeasonLabel(new Date(time))]).toEqual([date, season]);
});

test.each(["", "soon"])("the time %j has no date", (time) => {
  expect(liveShortDate(time)).toBe("");
});

test.each([
  ["Asha: See you: there ", "Asha", "See you: there"],
  ["Zone recording · Bo: Hi", "Zone recording · Bo", "Hi"],
  [": hi", "", ": hi"],
  [`${"a".repeat(39)}: hi`, "a".repeat(39), "hi"],
  [`${"a".repeat(40)}: hi`, "", `${"a".repeat(40)}: hi`],
  [" ", "", ""],
])("%j is said by %j", (line, author, quote) => {
  expect(liveMessageParts(line)).toEqual({ author, quote });
});
