import { type HoldState, takeHold } from "../take-hold";
import { type Joint, jointSeen } from "./joint";

/** How far the shoulders must stand beside the hips, as a share of the picture's width. */
export const LEAN_SHIFT = 0.08;

interface Trunk {
  leftShoulder: Joint | null;
  rightShoulder: Joint | null;
  leftHip: Joint | null;
  rightHip: Joint | null;
}

/** How far the shoulders stand beside the hips; null unless all four joints are seen. */
function shiftOf({ leftShoulder, rightShoulder, leftHip, rightHip }: Trunk): number | null {
  if (!jointSeen(leftShoulder, "x") || !jointSeen(rightShoulder, "x")) return null;
  if (!jointSeen(leftHip, "x") || !jointSeen(rightHip, "x")) return null;
  return (leftShoulder.x + rightShoulder.x) / 2 - (leftHip.x + rightHip.x) / 2;
}

function leanIssue(shift: number | null): string {
  if (shift === null) return "Show your shoulders and hips.";
  const size = Math.abs(shift);
  return size >= 0.03 && size < LEAN_SHIFT ? "Hold still." : "";
}

/** A lean to either side: `leaning` in this frame, `lean` once held. */
export function runLeanStep(
  state: HoldState | null,
  sample: Trunk & { now: number },
): { state: HoldState; lean: boolean; leaning: boolean; shift: number; issue: string } {
  const seen = shiftOf(sample);
  const shift = seen ?? 0;
  const leaning = Math.abs(shift) >= LEAN_SHIFT;
  const hold = takeHold(state, sample.now, leaning);
  return { state: hold.state, lean: hold.held, leaning, shift, issue: leanIssue(seen) };
}
