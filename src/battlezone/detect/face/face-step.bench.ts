/*
 * Times one full face step, from raw frame to blink verdict, on made-up frames of a still, a
 * blinking and a winking face. The frames are built beforehand, so only measuring and judging are
 * timed.
 */
import { lengthOf, lookAt } from "../testing/movement";
import { FACE_MOVES, faceFrame, RESTING_FACE } from "../testing/moving-face";
import { seededNoise } from "../testing/noise";
import { runBlinkStep } from "./blink-step";
import { measureFace } from "./face-measures";

const FRAME_MS = 1000 / 30;

const noise = seededNoise(1);
const moves = [...FACE_MOVES.still, ...FACE_MOVES.blink, ...FACE_MOVES.wink];
const frames = Array.from({ length: lengthOf(moves) / FRAME_MS }, (_, at) =>
  faceFrame(lookAt(RESTING_FACE, moves, at * FRAME_MS), noise),
);

/**
 * Kept from run to run, so that after the first frames the step judges against a learned face and
 * does not just learn.
 */
let state: Parameters<typeof runBlinkStep>[0] = null;
let count = 0;

export const benches: Record<string, () => void> = {
  "one face step": () => {
    // The frames start over at the end of the list, but the time keeps growing, so the learned
    // samples still age in order.
    const reading = measureFace(frames[count % frames.length], count * FRAME_MS);
    state = runBlinkStep(state, reading).state;
    count += 1;
  },
};
