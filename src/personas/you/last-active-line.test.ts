/*
 * Checks the line on the last chat against a fixed clock, down to a time that can't be read.
 */
import { lastActiveLine } from "./last-active-line";

const NOW = new Date("2026-03-05T12:00:00Z");

test.each([
  [null, "no activity yet"],
  ["", "no activity yet"],
  ["soon", "last active · just now"],
  ["2026-03-05T11:59:30Z", "last active · just now"],
  ["2026-03-05T10:30:00Z", "last active · 1h ago"],
])("a chat at %j reads %j", (lastActiveAt, line) => {
  expect(lastActiveLine(lastActiveAt, NOW)).toBe(line);
});
