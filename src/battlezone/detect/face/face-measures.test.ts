/*
 * Checks the numbers that the face rules are fed: eye and mouth sizes, light and head turn, taken
 * from raw landmarks, a brightness grid and a matrix. Much of it concerns broken input, which has
 * to end in fixed values such as 0, -1 or null.
 */
import { faceFrame, RESTING_FACE } from "../testing/moving-face";
import {
  earOf,
  eyeWidth,
  measureFace,
  mouthWidth,
  pictureStats,
  regionLuma,
} from "./face-measures";
import { yawOf } from "./head-yaw";

const frame = faceFrame({ ...RESTING_FACE, light: 0.4 }, () => 0);
const grid = (dark: number) => [...new Array(dark).fill(11), ...new Array(1024 - dark).fill(200)];

test("a face in good light", () => {
  expect(measureFace(frame, 5)).toEqual({
    now: 5,
    inferMs: 20,
    black: false,
    face: true,
    leftBlink: 0.05,
    rightBlink: 0.05,
    leftEar: expect.closeTo(0.3),
    rightEar: expect.closeTo(0.3),
    eyePx: expect.closeTo(28.8),
    faceLuma: 100,
    smile: 0.05,
    jaw: 0.05,
    mouthPx: expect.closeTo(48),
    yaw: 0,
  });
});

// A missing light reading makes the picture black and drops the face, even with all landmarks
// there. A missing landmark drops only the face; the light is still read.
test.each([
  ["no light reading", { luma: [] }, { black: true, faceLuma: 0 }],
  ["a landmark short", { landmarks: frame.landmarks.slice(2) }, { black: false, faceLuma: 100 }],
])("with %s there is no face", (_, change, expected) => {
  const none = { face: false, leftEar: 0, rightEar: 0, eyePx: 0, mouthPx: 0 };
  expect(measureFace({ ...frame, ...change }, 0)).toMatchObject({ ...none, ...expected });
});

// The limit lies between 942 and 943 of 1024 cells, or 91.99 and 92.09 percent.
test("a picture is black when nearly all of it is, however bright the rest", () => {
  expect(pictureStats(grid(943)).black).toBe(true);
  expect(pictureStats(grid(942)).black).toBe(false);
  expect(pictureStats([])).toEqual({ mean: 0, black: true });
});

// The corner beyond the picture is cut back to its edge, and the NaN cell is left out, so cell 0
// alone gives 90. A region wholly outside, or a grid of 1000 cells, gives -1.
test("the light on the face is read behind its points, up to the picture's edge", () => {
  const lit = new Array(1024).fill(10);
  lit[0] = 90;
  lit[1] = Number.NaN;
  expect(regionLuma(lit, [-0.5, -0.5, 1 / 16, 1 / 32])).toBe(90);
  expect(regionLuma(lit, [1.2, 1.2, 1.4, 1.4])).toBe(-1);
  expect(regionLuma(lit.slice(24), frame.landmarks)).toBe(-1);
});

test("what cannot be measured is 0", () => {
  const broken = [...frame.landmarks];
  // Landmarks lie flat as x, y pairs, so this is the x of point 33.
  broken[33 * 2] = Number.NaN;
  expect(eyeWidth(broken, 480, 640)).toBe(0);
  expect(eyeWidth(frame.landmarks, 0, 640)).toBe(0);
  expect(mouthWidth(frame.landmarks, 480, 0)).toBe(0);
  // The cut falls inside a pair: point 291 keeps its x but loses its y.
  expect(mouthWidth(frame.landmarks.slice(0, 583), 480, 640)).toBe(0);
  expect(earOf(frame.landmarks, [33, 160, 158, 33, 153, 144])).toBe(0);
});

// Only the ratio of sine to cosine counts: -1 and -1 still give a turn of π/4, where `Math.atan2`
// would give -3π/4.
test.each([
  [0, 0, 1],
  [Math.PI / 4, 1, 1],
  [Math.PI / 4, -1, -1],
  [-0.1, Math.sin(0.1), -Math.cos(0.1)],
])("a head turned by %f, whatever the sign its sine and cosine share", (turn, sine, cosine) => {
  const matrix = [0, 0, 0, 0, 0, 0, 0, 0, sine, 0, cosine];
  expect(yawOf(matrix)).toBeCloseTo(turn);
  expect(yawOf(matrix.slice(1))).toBeNull();
});
