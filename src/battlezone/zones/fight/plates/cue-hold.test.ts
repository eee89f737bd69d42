/*
 * Checks how long a cue stands before another replaces it, with times passed in as plain numbers.
 */
import { cueHold, cueKind } from "./cue-hold";

const HOLD = "Hold your eyes open. Learning this camera.";
const LIGHT = "Bring more light onto your face.";

// Shown at 1000 and asked about at 1300: of the 1600 ms a cue stands, 300 are gone and 1300
// remain. The 1300 in a row is that rest, not the clock.
test.each([
  [HOLD, LIGHT, 1300],
  ["Blink seen.", LIGHT, 1300],
  [HOLD, "Starting the eyes.", 1300],
  [HOLD, "Blink seen.", 0],
  [HOLD, "Left the pose.", 0],
  [HOLD, "Eyes locked.", 0],
  [HOLD, "", 0],
  ["", LIGHT, 0],
  ["Eyes locked.", LIGHT, 0],
  ["Starting the eyes.", LIGHT, 0],
])("after 300 ms, %j gives way to %j in %d ms", (text, next, wait) =>
  expect(cueHold({ text, since: 1000 }, next, 1300)).toBe(wait),
);

test("a cue that has been read gives way at once", () =>
  expect(cueHold({ text: HOLD, since: 1000 }, LIGHT, 9000)).toBe(0));

test("who holds the pose isn't told of a problem, and hears it at once", () => {
  expect(cueKind("In the pose.")).toBe("event");
  expect(cueHold({ text: "Hold the pose.", since: 1000 }, "In the pose.", 1300)).toBe(0);
});
