/*
 * Checks the three gauges of the body games, where `size` shows distance, `steady` light and
 * `light` how much of the body is in frame. Most cases start from a standing body and change a few
 * landmarks, so that one gauge moves for a known reason. Others pass a bare picture without a pose
 * or without a light reading.
 */
import { LEFT, NOSE, type PoseLandmark, RIGHT } from "../body/landmarks";
import { BODY_MOVES } from "../testing/body-moves";
import { bodyFrame } from "../testing/moving-body";
import { liftGauge, liftLevels } from "./lift-levels";

const standing = bodyFrame(BODY_MOVES.stand, 0, () => 0);
const lunging = bodyFrame(BODY_MOVES.leftLunge, 0, () => 0);
const points = standing.pose?.landmarks as PoseLandmark[];

/** The levels of a standing body after some of its points changed. */
function levelsOf(fightType: string, change: Record<number, Partial<PoseLandmark>>) {
  // Copies each point before the change goes in, so the shared `points` stay as they are for the
  // next case.
  const landmarks = points.map((point, index) => ({ ...point, ...change[index] }));
  return liftLevels({ luma: standing.luma, pose: { landmarks }, fightType });
}

test.each([
  ["push_ups", false],
  ["burpee", false],
  ["", true],
])("a fight of %j has gauges: %s", (fightType, hasGauges) => {
  expect(liftGauge(fightType)).toBe(hasGauges);
});

test.each(["squat", "jack", "high_knees", "lunge"])("a whole body is right for %s", (fightType) => {
  expect(liftGauge(fightType)).toBe(true);
  const { luma, pose } = fightType === "lunge" ? lunging : standing;
  expect(liftLevels({ luma, pose, fightType })).toEqual({ size: 0.5, steady: 0.5, light: 1 });
});

test("nobody in the picture", () => {
  // Missing light and missing body have fixed low levels of their own, so nothing is computed from
  // null.
  const levels = { size: 0.08, steady: 0.08, light: 0.05 };
  expect(liftLevels({ luma: null, pose: null, fightType: "squat" })).toEqual(levels);
});

// The two heights lie on either side of the edge margin. A cut-off foot means too close only when
// the body also spans at least 0.45 of the picture.
test.each([
  ["too close when a foot is cut off", { [LEFT.ankle]: { y: 0.99 } }, 0.88],
  ["right while the foot is inside", { [LEFT.ankle]: { y: 0.97 } }, 0.5],
])("a body is %s", (_, change, size) => {
  expect(levelsOf("squat", change).size).toBe(size);
});

test.each([
  [0.1, 0.1],
  [0.275, 0.325],
  [0.4, 0.5],
])("a body of %f of the picture is at distance %f", (height, size) => {
  // Two points are enough to give a span. 0.275 is halfway from 0.2 to 0.35, so the level is
  // halfway from 0.15 to 0.5.
  const landmarks = [0, height].map((y) => ({ x: 0.5, y: y + 0.3, z: 0, visibility: 0.9 }));
  const pose = { landmarks };
  expect(liftLevels({ luma: null, pose, fightType: "squat" }).size).toBeCloseTo(size);
});

// A large share of near-black pixels makes the picture dark even at a mean of 120.
test.each([
  [{ mean: 120, nearBlack: 0.92 }, 0.05],
  [{ mean: 20, nearBlack: 0 }, 0.275],
  [{ mean: 220, nearBlack: 0 }, 0.5],
  [{ mean: 255, nearBlack: 0 }, 0.95],
])("light of %j is at %f", (luma, steady) => {
  expect(liftLevels({ luma, pose: null, fightType: "squat" }).steady).toBeCloseTo(steady);
});

const hidden = { visibility: 0.4 };

// The fractions are the parts still seen: 7 / 8 is one of eight joints lost, 2 / 3 one of head,
// foot and whole leg. A squat needs a single whole leg, so one hidden knee costs nothing.
// Shoulders 0.05 apart are under the 0.08 of a body that faces the camera.
test.each([
  ["squat", "no head", { [NOSE]: { y: 0.01 } }, 0.05 + (2 / 3) * 0.55],
  ["squat", "one leg", { [LEFT.knee]: hidden }, 1],
  ["squat", "no whole leg", { [LEFT.knee]: hidden, [RIGHT.hip]: hidden }, 0.05 + (2 / 3) * 0.55],
  ["jack", "one wrist", { [LEFT.wrist]: hidden }, 0.05 + (7 / 8) * 0.4],
  ["jack", "a side view", { [LEFT.shoulder]: { x: points[RIGHT.shoulder].x + 0.05 } }, 0.4],
  ["high_knees", "one ankle", { [LEFT.ankle]: hidden }, 0.05 + (5 / 6) * 0.4],
  ["lunge", "one hip", { [LEFT.hip]: hidden }, 0.05 + (8 / 9) * 0.5],
  ["lunge", "knees at the hips", { [LEFT.knee]: { y: 0.5 }, [RIGHT.knee]: { y: 0.5 } }, 0.45],
])("%s with %s", (fightType, _, change, light) => {
  expect(levelsOf(fightType, change).light).toBeCloseTo(light);
});
