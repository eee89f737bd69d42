/*
 * Checks how a body's distance is judged from the points in view, its size in the picture and its
 * mask.
 */
import { maskStats } from "../camera/mask-stats";
import { judgeDistance } from "./distance";
import { LEFT, NOSE, RIGHT } from "./landmarks";

/** A body of which only these points are seen, spread over `height` of the picture. */
function showing(indices: number[], height = 0.8) {
  // All 33 points are there, but those not asked for get a visibility of 0.1. At the usual height
  // y runs from 0.1 for the first to 0.9 for the last.
  return Array.from({ length: 33 }, (_, index) => ({
    x: 0.5,
    y: 0.1 + (height * index) / 32,
    z: 0,
    visibility: indices.includes(index) ? 0.9 : 0.1,
  }));
}

const leftLeg = [LEFT.hip, LEFT.knee, LEFT.ankle];
const legs = [...leftLeg, RIGHT.hip, RIGHT.knee, RIGHT.ankle];
const hands = [NOSE, LEFT.wrist, RIGHT.wrist, LEFT.hip, RIGHT.hip];

// One whole leg is enough for a squat but not for a lunge, which needs both.
test.each([
  ["squat", leftLeg, "ok"],
  ["high_knees", [RIGHT.hip, RIGHT.knee], "ok"],
  ["lunge", leftLeg, "far"],
  ["lunge", legs, "ok"],
  ["jack", legs, "far"],
  ["push_ups", legs, "far"],
  ["sit_up", [RIGHT.shoulder, RIGHT.hip, RIGHT.knee], "ok"],
  ["pull_ups", hands, "ok"],
  ["squat", hands, "unsure"],
])("%s with only the points %j in view is %s", (fightType, indices, distance) => {
  expect(judgeDistance(showing(indices), null, fightType)).toBe(distance);
});

test("a small body is far, unless its mask covers much of the picture", () => {
  const small = showing(hands, 0.1);
  expect(judgeDistance(small, null)).toBe("far");
  expect(judgeDistance([], null)).toBe("far");
  // Two of the eight cells are body, so coverage is 0.25; one of the four in the top row makes
  // `edgeTop` 0.25 as well.
  const mask = maskStats([0, 0, 1, 0, 0, 0, 1, 0], 4, 2);
  expect(mask).toMatchObject({ coverage: 0.25, edgeTop: 0.25, edgeLeft: 0, edgeRight: 0 });
  expect(judgeDistance(small, mask)).toBe("unsure");
});

// Two values for 10,000 cells: the shares come out as 0, though the width is kept.
test("a mask that is shorter than its size says nothing", () => {
  expect(maskStats([1, 1], 100, 100)).toMatchObject({ width: 100, coverage: 0, edgeBottom: 0 });
});
