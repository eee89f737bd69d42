import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";
import { JOINT_TEXT, type Joint } from "./joint";

/** How far the shoulders must stand beside the hips, as a share of the picture's width. */
export const LEAN_SHIFT = 0.08;

interface LeanSample {
  now: number;
  leftShoulder: Joint | null;
  rightShoulder: Joint | null;
  leftHip: Joint | null;
  rightHip: Joint | null;
}

interface LeanRules {
  /** A lean to either side: `leaning` in this frame, `lean` once held. */
  runLeanStep(
    state: HoldState | null,
    sample: LeanSample,
  ): { state: HoldState; lean: boolean; leaning: boolean; shift: number; issue: string };
}

export const LEAN_LIB = `${HOLD_TEXT}${JOINT_TEXT}
function runLeanStep(state, sample) {
  var shoulders = [sample.leftShoulder, sample.rightShoulder];
  var hips = [sample.leftHip, sample.rightHip];
  var visible = shoulders.concat(hips).every(function (joint) { return jointSeen(joint, "x"); });
  var shift = visible ? (shoulders[0].x + shoulders[1].x) / 2 - (hips[0].x + hips[1].x) / 2 : 0;
  var leaning = Math.abs(shift) >= ${LEAN_SHIFT};
  var hold = takeHold(state, sample.now, leaning);
  var issue = "";
  if (!visible) issue = "Show your shoulders and hips.";
  else if (!leaning && Math.abs(shift) >= 0.03) issue = "Hold still.";
  return { state: hold.state, lean: hold.held, leaning: leaning, shift: shift, issue: issue };
}
`;

export const { runLeanStep } = rulesFrom<LeanRules>(LEAN_LIB, ["runLeanStep"]);
