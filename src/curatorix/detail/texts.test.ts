import { lineAtPoint } from "./line-at-point";
import { quotedSummary } from "./quoted-summary";
import { findDetailShelfLabel } from "./shelf-label";
import { parseTakeaway } from "./takeaway";

test.each([
  ["Why it works: short cuts", "Why it works", "short cuts"],
  [`${"a".repeat(47)}: b`, "a".repeat(47), "b"],
  [`${"a".repeat(48)}: b`, "", `${"a".repeat(48)}: b`],
  [": b", "", ": b"],
])("the takeaway %j has the title %j", (line, title, body) => {
  expect(parseTakeaway(line)).toEqual({ title, body });
});

test.each([
  ["how-to", "How To"],
  ["LATE_night/eats", "Late Night Eats"],
  ["amma's | sixtieth", "Amma's Sixtieth"],
])("the shelf %j reads %j", (shelf, label) => {
  expect(findDetailShelfLabel(shelf)).toBe(label);
});

test.each([
  ['"Worth it." ', "“Worth it.”"],
  ['He said "no"', '“He said "no"”'],
  ["a".repeat(161), "a".repeat(161)],
  ["One\nTwo", "One\nTwo"],
])("the summary %j shows as %j", (summary, text) => {
  expect(quotedSummary(summary).text).toBe(text);
});

test.each([
  [25, "one"],
  [40, "two"],
  [-5, "one"],
])("at a height of %i stands line %s", (y, text) => {
  const lines = [
    { y: 0, height: 20, text: "one" },
    { y: 30, height: 20, text: "two" },
  ];
  expect(lineAtPoint(lines, y, "")).toBe(text);
  expect(lineAtPoint([], y, "first\nsecond")).toBe("first");
});
