/*
 * Pins the exact lines, details and verdicts of the four face rules at their limits. Each case
 * starts from one noiseless still face and states only what differs, frame by frame. The frames
 * run through a rule in order, so the leading calm ones serve to finish its learning.
 */
import { faceFrame, RESTING_FACE } from "../testing/moving-face";
import { playRule } from "../testing/play-rule";
import { runBlinkStep } from "./blink-step";
import { measureFace } from "./face-measures";
import type { FaceReading } from "./face-reading";
import { runLaughStep } from "./laugh-step";
import { runLookStep } from "./look-step";
import { runWideStep } from "./wide-step";

const still = measureFace(
  faceFrame(RESTING_FACE, () => 0),
  0,
);
/**
 * All entries are the same empty object, which does no harm because `readings` copies each into a
 * new one.
 */
const calm = (count: number): Partial<FaceReading>[] => new Array(count).fill({});
/**
 * Against the still face the score rises by 0.85 and the shape drops by (0.3 - 0.1) / 0.3 = 0.67.
 * Both pass the hard limits, so a single frame is enough.
 */
const shut = { leftBlink: 0.9, rightBlink: 0.9, leftEar: 0.1, rightEar: 0.1 };

/** Frames 100 ms apart, each told by what differs from a still face. */
function readings(changes: Partial<FaceReading>[]): FaceReading[] {
  return changes.map((change, at) => ({ ...still, now: at * 100, ...change }));
}

// With no state yet, the blink and laugh rules would ask to be taught; a missing picture or face
// has to be named before that.
test.each([
  ["Camera picture is black.", { black: true }],
  ["Face is out of the frame.", { face: false }],
])("every face game says %s", (issue, change) => {
  const said = [runBlinkStep, runLaughStep, runLookStep, runWideStep].map((step) =>
    step(null, { ...still, ...change }),
  );
  for (const result of said) expect(result).toMatchObject({ issue, inFrame: false });
});

// The sixth calm frame completes the learning, so five still give the learning line and six give
// none. A light reading of -1 means that it couldn't be measured and brings no complaint.
test.each<[string, Partial<FaceReading>[]]>([
  ["Hold your eyes open. Learning this camera.", calm(5)],
  ["", calm(6)],
  ["", [...calm(6), { faceLuma: -1 }]],
  ["Move closer. Eyes are too small.", [{ eyePx: 3.9 }]],
  ["Bring more light onto your face.", [{ faceLuma: 17 }]],
  ["Ease the light. Eyes are washed out.", [{ faceLuma: 236 }]],
  ["Only one eye closed.", [...calm(6), { leftBlink: 0.9 }]],
  [
    "Blink is too shallow for this camera.",
    [...calm(6), ...new Array(2).fill({ leftBlink: 0.15, rightBlink: 0.15 })],
  ],
  ["Camera is slow. A short blink can be missed.", [...calm(6), { inferMs: 150 }]],
  ["Eye reading is noisy on this camera.", [...calm(6), shut, {}, shut, {}, shut, {}]],
])("blink says %j", (issue, frames) => {
  expect(playRule(runBlinkStep, readings(frames)).at(-1)?.issue).toBe(issue);
});

// With 0.2 the score rises by 0.15, between 0.14 and 0.26, so it takes two frames; the third is
// the same blink. In the last case the shape drops by a third, but the height stays 0.2 * 43.2 =
// 0.3 * 28.8 = 8.64 pixels, and the smaller of the two drops decides.
test.each([
  ["a hard one at once", [shut, shut, {}, shut], [true, false, false, true]],
  [
    "a soft one in its second frame",
    new Array(3).fill({ leftBlink: 0.2, rightBlink: 0.2 }),
    [false, true, false],
  ],
  ["by the eyes' shape alone", [{ leftEar: 0.1, rightEar: 0.1 }, {}], [true, false]],
  [
    "not when the head turns back and the eyes keep their height",
    [{ leftEar: 0.2, rightEar: 0.2, eyePx: 43.2 }],
    [false],
  ],
])("a blink counts: %s", (_, frames, blinks) => {
  const played = playRule(runBlinkStep, readings([...calm(6), ...frames]));
  expect(played.slice(6).map(({ blink }) => blink)).toEqual(blinks);
});

test("the details tell the readings", () => {
  const [first] = playRule(runBlinkStep, readings([{ inferMs: 12.4 }]));
  expect(first.detail).toBe("L 0.05  R 0.05 · ear 0.30 0.30 · 29px · 12ms · 1/6");
  expect(runBlinkStep(null, { ...still, face: false, faceLuma: -1 }).detail).toBe("luma — · 20ms");
  // The last frame's noise comes from the eleven samples before it, eight at 0.05 and three at
  // 0.9. Their spread of 0.43 is far above the 0.1 at which the player is told.
  const noisy = playRule(runBlinkStep, readings([...calm(6), shut, {}, shut, {}, shut, {}])).at(-1);
  expect(noisy?.detail).toBe("L 0.05  R 0.05 · ear 0.30 0.30 · 29px · 20ms · noise 0.43");
  expect(runLaughStep(null, still).detail).toBe("smile 0.05 · jaw 0.05 · 48px · 20ms · 1/6");
  expect(runLookStep(null, { ...still, yaw: -0.254 }).detail).toBe("yaw -0.25");
  expect(runWideStep(null, still).detail).toBe("jaw 0.05 · smile 0.05");
});

test.each<[string, Partial<FaceReading>[]]>([
  ["Hold a straight face. Learning this mouth.", calm(5)],
  ["Move closer. Mouth is too small.", [{ mouthPx: 7.9 }]],
  ["Ease the light. The mouth is washed out.", [{ faceLuma: 236 }]],
  [
    "Mouth moved. That is not a laugh.",
    [...calm(6), ...new Array(2).fill({ jaw: 0.25, smile: 0.1 })],
  ],
  ["", [...calm(6), { smile: 0.8 }]],
])("laugh says %j", (issue, frames) => {
  expect(playRule(runLaughStep, readings(frames)).at(-1)?.issue).toBe(issue);
});

// The turn to 0.3 is kept out of the rest position: 0, 0.02, 0.01 and 0.03 centre on 0.015. At
// 0.45 the player is called back at once, but the verdict comes only in the fifth such frame, 400
// ms after the first.
test("look learns where the head rests, then calls it back", () => {
  const turns = [0, 0.3, 0.02, 0.01, 0.03, 0.45, 0.45, 0.45, 0.45, 0.45];
  const steps = playRule(runLookStep, readings(turns.map((yaw) => ({ yaw }))));
  expect(steps.map(({ issue }) => issue)).toEqual([
    ...new Array(4).fill("Look at the camera."),
    "",
    ...new Array(5).fill("Look back."),
  ]);
  expect(steps.map(({ away }) => away).indexOf(true)).toBe(9);
  expect(steps[9].state.base).toBeCloseTo(0.015);
});

// Were 0.6 kept as the rest position, the later turn to 0.5 would lie close to it and never count.
test("look still learns the head's rest when the first frame caught it turned", () => {
  const turns = [{ yaw: 0.6 }, ...calm(7), ...new Array(5).fill({ yaw: 0.5 })];
  const steps = playRule(runLookStep, readings(turns));
  expect(steps.at(-1)?.away).toBe(true);
});

// One frame without any state is enough here. A jaw at 0.62 passes and 0.61 doesn't, while a
// resting mouth gets no line.
test.each([
  ["", { jaw: 0.62 }],
  ["Open wider.", { jaw: 0.61 }],
  ["A smile is not wide.", { jaw: 0.1, smile: 0.5 }],
  ["", {}],
])("wide says %j", (issue, change) => {
  expect(runWideStep(null, { ...still, ...change })).toMatchObject({ issue });
});
