/*
 * Checks what a person's row offers, how present they seem, and the line about their last message,
 * as tables of input and outcome.
 */
import { personActionFor, personLine, personStatusFor } from "./person-row";

// The three actions belong to the rows 0, 1 and 2, since the place in the list counts as well as
// the tone.
test.each([
  ["Playful", ["Suggest", "Suggest", "Suggest"], "online"],
  ["casual", ["Suggest", "Open chat", "Open chat"], "away"],
  ["", ["Suggest", "Open chat", "Open hub"], "online"],
  ["sincere, playful", ["Suggest", "Suggest", "Suggest"], "none"],
])(
  "what a person with the tone %j is offered, and how present they are",
  (tone, actions, status) => {
    expect([0, 1, 2].map((index) => personActionFor(index, tone))).toEqual(actions);
    expect(personStatusFor(tone)).toBe(status);
  },
);

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

// Units round down: a millisecond short of 24 hours is still "23h". A time 900 ms ahead passes as
// "just now", but a full minute ahead gives no line.
test.each([
  [MINUTE / 2, "just now"],
  [59 * MINUTE, "last texted 59m ago"],
  [HOUR, "last texted 1h ago"],
  [24 * HOUR - 1, "last texted 23h ago"],
  [24 * HOUR, "yesterday"],
  [48 * HOUR, "2d ago"],
  [-900, "just now"],
  [-MINUTE, ""],
])("someone who wrote %i ms ago: %j", (ago, line) => {
  const now = Date.parse("2026-03-01T12:00:00Z");
  const last_active_at = new Date(now - ago).toISOString();
  expect(personLine({ tone: " ", goal: "", last_active_at }, new Date(now))).toBe(line);
});
