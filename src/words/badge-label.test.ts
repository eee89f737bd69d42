import { badgeLabel, newMessageCount } from "./badge-label";

test.each([
  [-3, ""],
  [0, ""],
  [1, "1"],
  [99, "99"],
  [100, "99+"],
])("a badge for %d reads %j", (count, label) => {
  expect(badgeLabel(count)).toBe(label);
});

test.each([
  [2.7, 2],
  [0.9, 0],
  [Number.POSITIVE_INFINITY, 0],
  ["3", 0],
  [undefined, 0],
])("%j new messages are %d", (sent, count) => {
  expect(newMessageCount(sent)).toBe(count);
});
