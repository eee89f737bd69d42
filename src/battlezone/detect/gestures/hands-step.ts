/*
 * Judges from nose and wrists whether both hands are up, and passes that verdict to takeHold,
 * which tells whether it has lasted. The caller keeps the returned state and hands it back with
 * the next frame. The hint speaks of the current frame only, so it is empty as soon as the hands
 * are raised, before `up` turns true.
 */
import { type HoldState, takeHold } from "../take-hold";
import { type Joint, jointSeen } from "./joint";

interface Wrists {
  nose: Joint | null;
  left: Joint | null;
  right: Joint | null;
}

/**
 * Its time of 0 does no harm: without joints nothing is raised, and that resets the hold whatever
 * the time.
 */
const NOBODY = { now: 0, nose: null, left: null, right: null };

/** Both wrists clearly above the nose. */
export function wristsUp({ nose, left, right }: Wrists): boolean {
  if (!jointSeen(nose, "y") || !jointSeen(left, "y") || !jointSeen(right, "y")) return false;
  // y grows downwards: with the nose at 0.30, both wrists must be above 0.27, that is, have a
  // smaller y.
  return left.y + 0.03 < nose.y && right.y + 0.03 < nose.y;
}

function handsIssue({ nose, left, right }: Wrists, raised: boolean): string {
  if (!nose) return "Step into the frame.";
  if (raised) return "";
  return jointSeen(left, "y") && jointSeen(right, "y") ? "Both hands up." : "Show both wrists.";
}

/** Both hands up: `raised` in this frame, `up` once held. */
export function runHandsStep(
  state: HoldState | null,
  sample: (Wrists & { now: number }) | null,
): { state: HoldState; up: boolean; raised: boolean; issue: string } {
  const body = sample ?? NOBODY;
  const raised = wristsUp(body);
  const hold = takeHold(state, body.now, raised);
  return { state: hold.state, up: hold.held, raised, issue: handsIssue(body, raised) };
}
