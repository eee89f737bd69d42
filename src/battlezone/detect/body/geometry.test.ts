/*
 * Checks the angle, visibility and side-view helpers on hand-made points and on posed bodies.
 * Short lists take the place of a whole body, so indices 0, 1 and 2 are simply the three points of
 * one bend. Where jointAngle is tested, the points pass through bodyPose first, because it reads
 * the picture, the figure and the body space together.
 */
import { pushUp, squat } from "../testing/body-stances";
import { BODY_VIEW } from "../testing/moving-body";
import { poseBody } from "../testing/posed-body";
import { bodyPose } from "./body-pose";
import { clearer, jointAngle, kneeAngle, needsSide } from "./geometry";
import { LEFT, type PoseLandmark, type PosePoints, seen } from "./landmarks";

const NO_SIZE = { width: 0, height: 0 };

function at(x: number, y: number, z = 0, visibility = 0.9): PoseLandmark {
  return { x, y, z, visibility };
}

// In the last row both arms of the angle have length 0; the early return of 180 keeps a division
// of 0 by 0 from giving NaN.
test.each([
  ["a right angle", at(0, 1), at(0, 0), at(1, 0), 90],
  ["a bend towards the camera", at(0, 1), at(0, 0), at(0, 0, 1), 90],
  ["a straight line", at(0, 1), at(0, 0), at(0, -3), 180],
  ["one spot", at(0, 0), at(0, 0), at(0, 0), 180],
])("kneeAngle measures %s", (_, a, b, c, angle) => {
  expect(kneeAngle(a, b, c)).toBeCloseTo(angle);
});

// NaN and infinity fail the range check of isPlaced, and a missing visibility fails the comparison
// with 1, so all of them count as 0, below the least 0.5.
test.each([
  [at(0.5, 0.5, 0, 0.5), true],
  [at(0.5, 0.5, 0, 0.49), false],
  [at(Number.NaN, 0.5), false],
  [at(0.5, 0.5, Number.POSITIVE_INFINITY), false],
  [{ x: 0.5, y: 0.5, z: 0 } as PoseLandmark, false],
  [null, false],
])("a point %j is seen: %s", (point, expected) => {
  expect(seen([point], 0) !== null).toBe(expected);
});

test("a joint's angle is the sharper one of both lists, and the picture decides whether it is seen", () => {
  const flat = [at(0, 1), at(0, 0), at(0, -1)];
  const bent = [at(0, 1), at(0, 0), at(1, 0)];
  // Only the first point is unclear, yet that is enough for null, even though the body space has a
  // full bend to offer.
  const hidden = [at(0, 1, 0, 0.2), ...flat.slice(1)];
  const angle = (landmarks: PosePoints, world: PosePoints) =>
    jointAngle(bodyPose({ landmarks, world, mask: null }, NO_SIZE), 0, 1, 2);
  expect(angle(flat, bent)).toBeCloseTo(90);
  expect(angle(bent, flat)).toBeCloseTo(90);
  expect(angle(flat, [])).toBeCloseTo(180);
  expect(angle(hidden, bent)).toBeNull();
});

test.each([
  ["upright", { width: 720, height: 1280 }, 16 / 9],
  ["wide", { width: 1280, height: 720 }, 9 / 16],
  ["unknown", NO_SIZE, 1],
])("a bend looks the same in an %s frame", (_, size, across) => {
  // At 720 by 1280, 0.1 * 16 / 9 of the width and 0.1 of the height are both 128 pixels, so each
  // arm slopes at 45 degrees and the bend is 90.
  const landmarks = [at(0.5 - 0.1 * across, 0.6), at(0.5, 0.5), at(0.5 + 0.1 * across, 0.6)];
  const body = bodyPose({ landmarks, world: [], mask: null }, size);
  expect(jointAngle(body, 0, 1, 2)).toBeCloseTo(90);
});

test("the clearer side is the one whose worst point is clearer", () => {
  // The first pair holds the clearest point, but its worst is 0.55 against 0.6. A tie goes to the
  // first list, and indices past the end count as 0.
  const points = [at(0, 0, 0, 0.9), at(0, 0, 0, 0.55), at(0, 0, 0, 0.6), at(0, 0, 0, 0.6)];
  expect(clearer(points, [0, 1], [2, 3])).toEqual([2, 3]);
  expect(clearer(points, [2], [3])).toEqual([2]);
  expect(clearer(points, [7], [8])).toBeNull();
});

test.each([
  ["standing face on", squat(0, 0), 0, true],
  ["standing side on", squat(0, 0), 90, true],
  ["lying face on", pushUp(0), 0, true],
  ["lying side on", pushUp(0), 90, false],
])("a body %s is asked to turn for a push-up", (_, stance, turn, expected) => {
  // Face on, the shoulder spread alone decides; side on, the slope of torso and legs does. The
  // slice below ends just before the left shoulder, so nothing can be told.
  const { landmarks } = poseBody(stance, { ...BODY_VIEW, turn, scale: 0.28 });
  expect(needsSide(landmarks)).toBe(expected);
  expect(needsSide(landmarks.slice(0, LEFT.shoulder))).toBeNull();
});
