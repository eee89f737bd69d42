/*
 * Feeds each returned phase into the next call, since the phase text is all that poseWait
 * remembers.
 */
import { poseWait } from "./readiness";

test("the start pose must be held for a whole second without a break", () => {
  let phase = "wait";
  // The break at 5950 discards the first hold, so time runs again from 6000. The clock jumping
  // back to 3000 changes nothing, 999 ms is too short and 1000 ms is enough.
  const said = [
    [5000, true],
    [5900, true],
    [5950, false],
    [6000, true],
    [3000, true],
    [6999, true],
    [7000, true],
  ].map(([now, ok]) => {
    const step = poseWait(phase, Boolean(ok), Number(now), "up");
    phase = step.phase;
    return [step.phase, step.cue];
  });
  const still = "Stand still. Hold this.";
  expect(said).toEqual([
    ["wait:5000", still],
    ["wait:5000", still],
    ["wait", still],
    ["wait:6000", still],
    ["wait:6000", still],
    ["wait:6000", still],
    ["up", "Perfect."],
  ]);
});
