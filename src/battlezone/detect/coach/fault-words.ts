import { SHOULDERS } from "../body/landmarks";

/** What the coach calls a fault in the form, by the points that it marks. */
type FaultWord = readonly [points: readonly number[], word: string];

/** Those of one lift: the first that fits is called. */
export type FaultWords = readonly FaultWord[];

export const SQUARE_SHOULDERS: FaultWord = [SHOULDERS, "Square your shoulders."];
/** It gives way at once, and is never said aloud. */
export const KEEP_FEET = "Keep both feet planted.";
/** For any fault without a word of its own. */
export const FIX_POSE = "Fix your pose.";

export function faultWord(words: FaultWords, bad: readonly number[]): string {
  const fitting = words.find(([points]) => points.some((point) => bad.includes(point)));
  return fitting?.[1] ?? FIX_POSE;
}
