/*
 * Checks which issue lines mean an unusable camera; the face model line must match to its full
 * stop.
 */
import { cameraFault } from "./camera-fault";

test.each([
  ["Allow the camera.", true],
  ["Could not open the camera.", true],
  ["Face model did not load.", true],
  ["Face model did not load", false],
  ["Face is out of the frame.", false],
])("%j: the camera cannot be used is %s", (issue, fault) => {
  expect(cameraFault(issue)).toBe(fault);
});
