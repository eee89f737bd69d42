import type { runStatueStep } from "../../../detect/gestures/statue-step";
import type { ShapeMove } from "./hand-moves";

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
