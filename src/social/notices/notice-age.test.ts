import { noticeAge } from "./notice-age";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

test.each([
  [44 * SECOND, "now"],
  [45 * SECOND, "1m ago"],
  [HOUR - 1, "59m ago"],
  [HOUR, "1h ago"],
  [24 * HOUR - 1, "23h ago"],
  [24 * HOUR, "1d ago"],
  [400 * 24 * HOUR, "400d ago"],
  [-HOUR, "now"],
])("a notice of %i ms ago came %s", (elapsed, age) => {
  const at = "2026-03-01T10:00:00Z";
  expect(noticeAge(at, new Date(Date.parse(at) + elapsed))).toBe(age);
});

test("a notice without a time came now", () => expect(noticeAge("", new Date())).toBe("now"));
