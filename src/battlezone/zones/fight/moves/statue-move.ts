import type { runStatueStep } from "../../../detect/detection";

/** What a frame says to the fighter, and to the server; null for nothing. */
export interface ShapeMove {
  cue: string;
  shape: string | null;
}

/** What a statue shows, whichever part of it is watched. */
export function statueMove(
  { acquired, left, inPose }: ReturnType<typeof runStatueStep>,
  called: string,
  otherwise: string,
): ShapeMove {
  if (left) return { cue: "Left the pose.", shape: "out" };
  if (acquired && inPose) return { cue: "In the pose.", shape: called };
  return { cue: otherwise, shape: null };
}
