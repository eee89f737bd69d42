import { finite, twoDecimals } from "../numbers";
import { median } from "../sample-window";
import { type HoldState, takeHold } from "../take-hold";
import { type FaceStep, faceIssue } from "./face-issue";
import type { FaceReading } from "./face-reading";
import { AIMED, type AimWindow, learnYaw } from "./head-yaw";

// Along for pages that carry only this rule and the matrix.
export { yawOf } from "./head-yaw";

interface LookState extends AimWindow {
  /** The resting turn of the head; learned once. */
  base: number | null;
  hold: HoldState | null;
}

/** How far the head has turned from where it rests; null until that is known. */
function turnFrom(base: number | null, yaw: number | null): number | null {
  return yaw === null || base === null ? null : Math.abs(yaw - base);
}

/** `away` is true while a turn of the head is held. The state is changed in place. */
export function runLookStep(
  state: LookState | null,
  reading: FaceReading,
): FaceStep<LookState> & { away: boolean } {
  const look = state ?? { yaw: [], strays: 0, base: null, hold: null };
  const missing = faceIssue(reading);
  const yaw = finite(reading.yaw, null);
  if (!missing && yaw !== null && look.base === null) {
    learnYaw(look, yaw);
    if (look.yaw.length >= AIMED) look.base = median(look.yaw);
  }

  const turn = turnFrom(look.base, yaw);
  const turned = !missing && turn !== null && turn >= 0.4;
  const hold = takeHold(look.hold, reading.now, turned);
  look.hold = hold.state;
  let issue = missing;
  if (!missing && turn === null) issue = "Look at the camera.";
  else if (turned) issue = "Look back.";
  return {
    state: look,
    away: hold.held,
    inFrame: !missing,
    issue,
    detail: yaw === null ? "" : `yaw ${twoDecimals(yaw)}`,
  };
}
