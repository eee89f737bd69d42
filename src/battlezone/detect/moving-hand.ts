import type { HandSample } from "./gesture-step";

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

/** What the camera detector would report of the hand at a time after the movement began. */
export function handFrame(moves: readonly HandMove[], ms: number, noise: () => number): HandSample {
  let start = 0;
  const move = moves.find(({ ms: length }) => {
    const now = ms < start + length;
    if (!now) start += length;
    return now;
  });
  const sign = move?.sign ?? null;
  if (sign === null) return { black: false, hand: false, name: "", score: 0, handPx: 0 };
  const sure = ms - start < CHANGE_MS ? 0.35 : 0.85;
  return {
    black: false,
    hand: true,
    name: sign,
    score: sure + noise() * 0.04,
    handPx: 140 + noise() * 5,
  };
}
