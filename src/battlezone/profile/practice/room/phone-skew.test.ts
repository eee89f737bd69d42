import type { PracticeSession } from "../practice-client";
import { inPhoneTime, phoneSkew } from "./phone-skew";

const END = "2026-03-01T10:02:00.000Z";
/** Two minutes before the end, by the server. */
const START = Date.parse("2026-03-01T10:00:00.000Z");

const run = (clock_seconds: number, clock_ends_at = END) =>
  ({ clock_seconds, clock_ends_at }) as PracticeSession;

test.each([
  ["a clock that is 3 minutes ahead", run(120), START + 180_000, -180_000],
  ["a clock that is 3 minutes behind", run(120), START - 180_000, 180_000],
  ["a slow answer", run(120), START + 12_000, 0],
  ["a run without a clock", run(0, ""), START, null],
  ["a run that is over", run(0), START, null],
])("%s", (_, answer, now, skew) => expect(phoneSkew(answer, now)).toBe(skew));

test("the end is told in the phone's time", () => {
  expect(inPhoneTime(END, -180_000)).toBe("2026-03-01T10:05:00.000Z");
  expect(inPhoneTime("", -180_000)).toBe("");
});
