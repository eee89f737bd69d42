import type { HandSample } from "../gestures/gesture-step";

/** What a hand shows, in the detector's own words, and for how long; null shows none. */
export interface HandMove {
  ms: number;
  sign: string | null;
}

export const HAND_MOVES = {
  rock: [{ ms: 900, sign: "Closed_Fist" }],
  paper: [{ ms: 900, sign: "Open_Palm" }],
  scissors: [{ ms: 900, sign: "Victory" }],
  point: [{ ms: 900, sign: "Pointing_Up" }],
  /** A hand that is lost for a moment. */
  slip: [{ ms: 200, sign: null }],
  gone: [{ ms: 900, sign: null }],
} satisfies Record<string, HandMove[]>;

/** While a hand changes its shape, the detector is unsure of it. */
const CHANGE_MS = 80;

const NO_HAND: HandSample = { black: false, hand: false, name: "", score: 0, handPx: 0 };

/** What the camera detector would report of the hand at a time after the movement began. */
export function handFrame(moves: readonly HandMove[], ms: number, noise: () => number): HandSample {
  let start = 0;
  for (const { ms: length, sign } of moves) {
    if (ms < start + length) {
      const sure = ms - start < CHANGE_MS ? 0.35 : 0.85;
      return sign === null ? NO_HAND : handShowing(sign, sure, noise);
    }
    start += length;
  }
  return NO_HAND;
}

function handShowing(name: string, sure: number, noise: () => number): HandSample {
  const score = sure + noise() * 0.04;
  return { black: false, hand: true, name, score, handPx: 140 + noise() * 5 };
}
