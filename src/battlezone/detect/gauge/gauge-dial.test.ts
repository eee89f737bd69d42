/*
 * Pins the borders between the gauge words, the needle's angle and the readiness of a game.
 */
import { gaugeAngle, gaugeReady, gaugeWord } from "./gauge-dial";

// On the centred scale the distance from 0.5 counts: 0.67 is 0.17 off, just past the 0.16 that is
// good.
test.each([
  [0.33, "weak", "settling"],
  [0.34, "settling", "good"],
  [0.6, "settling", "good"],
  [0.67, "good", "settling"],
  [0.9, "good", "weak"],
  [-1, "weak", "weak"],
])("a level of %f is %s on a rising scale, %s on a centred one", (level, rise, center) => {
  expect(gaugeWord(level)).toBe(rise);
  expect(gaugeWord(level, "center")).toBe(center);
});

test.each([
  [0, -60],
  [0.5, 0],
  [3, 60],
])("a needle at %f points to %i degrees", (level, angle) => {
  expect(gaugeAngle(level)).toBe(angle);
});

// A level of 0.5 is good on a centred scale but still settling on a rising one.
test("a game is ready when each gauge is good on its own scale", () => {
  expect(gaugeReady({ size: 0.5, steady: 0.5, light: 1 }, "lift")).toBe(true);
  expect(gaugeReady({ size: 0.5, steady: 0.5, light: 1 }, "blink")).toBe(false);
  expect(gaugeReady({ size: 1, steady: 1, light: 0.5 }, "smile")).toBe(true);
  expect(gaugeReady({ size: 1, steady: 1, light: 1 }, "look")).toBe(true);
});
