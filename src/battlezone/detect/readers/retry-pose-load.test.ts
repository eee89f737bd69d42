/*
 * Two more loads may follow the first, and only when the text speaks of a model, in any case.
 */
import { retryPoseLoad } from "./retry-pose-load";

test.each([
  ["Pose model did not load.", 0, true],
  ["MODEL missing", 1, true],
  ["Pose model did not load.", 2, false],
  ["Could not open the camera.", 0, false],
])("after %j and %i retries it loads again: %s", (text, retries, again) => {
  expect(retryPoseLoad(text, retries)).toBe(again);
});
