import { relativeAgo } from "./relative-ago";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

test.each([
  [59 * SECOND, "Just now"],
  [MINUTE, "1 min ago"],
  [59 * MINUTE, "59 min ago"],
  [HOUR, "1h ago"],
  [24 * HOUR - 1, "23h ago"],
  [24 * HOUR, "1d ago"],
  [365 * 24 * HOUR, "365d ago"],
  [-5 * MINUTE, "Just now"],
])("%i ms ago is %j", (elapsed, text) => {
  const at = "2026-03-01T10:00:00Z";
  expect(relativeAgo(at, new Date(Date.parse(at) + elapsed))).toBe(text);
});

test.each([null, "", "yesterday"])("%j is just now", (at) => {
  expect(relativeAgo(at, new Date())).toBe("Just now");
});
