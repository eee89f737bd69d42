import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";
import { FACE_TEXT, type FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";
import { AIM_TEXT, type AimWindow, YAW_TEXT } from "./head-yaw";

export interface LookState extends AimWindow {
  /** The resting turn of the head; learned once. */
  base: number | null;
  hold: HoldState | null;
}

interface LookRules {
  /** `away` is true while a turn of the head is held. The state is changed in place. */
  runLookStep(
    state: LookState | null,
    reading: FaceReading,
  ): FaceStep<LookState> & { away: boolean };
}

// yawOf is along for pages that carry only this rule and the matrix.
export const LOOK_LIB = `${FACE_TEXT}${HOLD_TEXT}${YAW_TEXT}${AIM_TEXT}
function runLookStep(state, reading) {
  var look = state || { yaw: [], strays: 0, base: null, hold: null };
  var issue = faceIssue(reading);
  var inFrame = !issue;
  var yaw = finite(reading.yaw, null);
  if (inFrame && yaw !== null && look.base === null) {
    learnYaw(look, yaw);
    if (look.yaw.length >= AIMED) look.base = median(look.yaw);
  }

  var aimed = yaw !== null && look.base !== null;
  var turned = inFrame && aimed && Math.abs(yaw - look.base) >= 0.4;
  var hold = takeHold(look.hold, reading.now, turned);
  look.hold = hold.state;
  if (inFrame && !aimed) issue = "Look at the camera.";
  else if (turned) issue = "Look back.";
  return {
    state: look,
    away: hold.held,
    inFrame: inFrame,
    issue: issue,
    detail: yaw === null ? "" : "yaw " + twoDecimals(yaw)
  };
}
`;

export const { runLookStep } = rulesFrom<LookRules>(LOOK_LIB, ["runLookStep"]);
