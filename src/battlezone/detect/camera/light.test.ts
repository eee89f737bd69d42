/*
 * Pins the limits of the light verdict, the order in which faults are named, and the luma sums. A
 * mean of exactly 40 or 220 is still ok, and a reading that is no number is dark.
 */
import { fixCue, judgeLight, lumaOf } from "./light";

test.each([
  [40, 0.5, "ok"],
  [39.9, 0.5, "dark"],
  [200, 0.92, "dark"],
  [220, 0, "ok"],
  [220.5, 0, "bright"],
  [Number.NaN, Number.NaN, "dark"],
])("a mean luma of %d with %d near black is %s", (mean, nearBlack, light) => {
  expect(judgeLight(mean, nearBlack)).toBe(light);
});

test("the worst fault of the picture is named first", () => {
  expect(fixCue("dark", "far", "side")).toBe("Add light.");
  expect(fixCue("ok", "far", "side")).toBe("come closer to the camera.");
  expect(fixCue("ok", "unsure", "side")).toBe("Turn to the side.");
  expect(fixCue("ok", "unsure")).toBeNull();
});

// Alpha is ignored, so the clear white pixel counts in full. Blue has a luma of about 18, above
// the near-black limit of 12, which leaves two black pixels of four.
test("lumaOf weighs the colours of a picture and finds its black share", () => {
  const white = [255, 255, 255, 0];
  const blue = [0, 0, 255, 255];
  const black = [0, 0, 0, 255];
  const { mean, nearBlack } = lumaOf([...white, ...blue, ...black, ...black]);
  expect(mean).toBeCloseTo((255 + 0.0722 * 255) / 4);
  expect(nearBlack).toBe(0.5);
  expect(lumaOf([])).toEqual({ mean: 0, nearBlack: 1 });
});
