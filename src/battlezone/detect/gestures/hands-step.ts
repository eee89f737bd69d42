import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";
import { JOINT_TEXT, type Joint } from "./joint";

interface Wrists {
  nose: Joint | null;
  left: Joint | null;
  right: Joint | null;
}

interface HandsRules {
  /** Both wrists clearly above the nose. */
  wristsUp(joints: Wrists): boolean;
  /** Both hands up: `raised` in this frame, `up` once held. */
  runHandsStep(
    state: HoldState | null,
    sample: (Wrists & { now: number }) | null,
  ): { state: HoldState; up: boolean; raised: boolean; issue: string };
}

export const HANDS_LIB = `${HOLD_TEXT}${JOINT_TEXT}
function wristsUp(joints) {
  var nose = joints.nose;
  if (!jointSeen(nose, "y") || !jointSeen(joints.left, "y") || !jointSeen(joints.right, "y")) {
    return false;
  }
  return joints.left.y + 0.03 < nose.y && joints.right.y + 0.03 < nose.y;
}

function handsIssue(sample, raised) {
  if (!sample.nose) return "Step into the frame.";
  if (raised) return "";
  var shown = jointSeen(sample.left, "y") && jointSeen(sample.right, "y");
  return shown ? "Both hands up." : "Show both wrists.";
}

function runHandsStep(state, sample) {
  var joints = sample || {};
  var raised = wristsUp(joints);
  var hold = takeHold(state, joints.now, raised);
  return { state: hold.state, up: hold.held, raised: raised, issue: handsIssue(joints, raised) };
}
`;

export const { wristsUp, runHandsStep } = rulesFrom<HandsRules>(HANDS_LIB, [
  "wristsUp",
  "runHandsStep",
]);
