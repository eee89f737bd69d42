/*
 * Checks how raw face readings become gauge levels in the blink, laugh and look-away games. Many
 * inputs lie on or halfway between the marks of a ramp, so the expected level is an end or the
 * mean of two ends.
 */
import { type GaugeLevels, lookLevels, smileLevels, targetLevels } from "./gauge-levels";

/**
 * The ramps work in fractions, so the levels are compared to five digits, not exactly.
 */
const levels = (size: number, steady: number, light: number): GaugeLevels => ({
  size: expect.closeTo(size, 5),
  steady: expect.closeTo(steady, 5),
  light: expect.closeTo(light, 5),
});
const steady = { face: true, ready: true, spread: 0.02, luma: 100 };

// 12 px is halfway from 4 to 20, which gives 0.05 + 0.5 * 0.95 = 0.525. A luma of -1 means not
// measured and gives 0.5.
test.each([
  [{ ...steady, eyePx: 12, spread: 0.08 }, levels(0.525, 0.525, 1)],
  [{ ...steady, eyePx: 4, spread: 0.14, luma: 18 }, levels(0.05, 0.05, 0.05)],
  [{ ...steady, eyePx: 40, ready: false, luma: -1 }, levels(1, 0.45, 0.5)],
  [{ ...steady, eyePx: 20, luma: 34 }, levels(1, 1, 0.525)],
  [{ ...steady, eyePx: 20, luma: 207.5 }, levels(1, 1, 0.525)],
  [{ ...steady, eyePx: 20, luma: 236 }, levels(1, 1, 0.05)],
  [{ ...steady, eyePx: 20, face: false }, levels(0.05, 0.05, 0.05)],
])("blink %j", (read, expected) => {
  expect(targetLevels(read)).toEqual(expected);
});

// Bright light goes on rising past 0.5 here: 245 is halfway from 235 to 255, so the level is 0.9.
test.each([
  [14, -1, 0.525, 0.5],
  [8, 18, 0.05, 0.05],
  [20, 34, 1, 0.275],
  [20, 180, 1, 0.5],
  [20, 207.5, 1, 0.675],
  [20, 245, 1, 0.9],
  [20, 300, 1, 0.95],
])("laugh with a mouth of %f px in light %f", (mouthPx, luma, size, light) => {
  expect(smileLevels({ ...steady, mouthPx, luma })).toEqual(levels(size, 1, light));
});

// The distance from the base counts, whichever way the head turns: -0.175 is 0.225 away from 0.05,
// halfway from 0.05 to 0.4.
test.each([
  [{ yaw: 0.1, base: 0.05 }, levels(1, 1, 1)],
  [{ yaw: -0.175, base: 0.05 }, levels(1, 0.525, 1)],
  [{ yaw: 0.45, base: 0.05 }, levels(1, 0.05, 1)],
  [{ yaw: 0.1, base: null, ready: false }, levels(1, 0.45, 0.45)],
  [{ yaw: null, base: 0.05 }, levels(1, 0.05, 0.05)],
  [{ yaw: 0.1, base: 0.05, face: false }, levels(0.05, 0.05, 0.05)],
])("look away %j", (read, expected) => {
  expect(lookLevels({ ...steady, ...read })).toEqual(expected);
});
