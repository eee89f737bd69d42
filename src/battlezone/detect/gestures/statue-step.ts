import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";

export interface StatueState {
  inHold: HoldState | null;
  outHold: HoldState | null;
  /** The pose was held long enough to start. */
  acquired: boolean;
  /** The pose was left long enough to end the game; it stays so. */
  left: boolean;
}

interface StatueRules {
  /** Get into the called pose and stay in it. The state is changed in place. */
  runStatueStep(
    state: StatueState | null,
    sample: { now: number; pose: boolean },
  ): { state: StatueState; acquired: boolean; left: boolean; inPose: boolean };
  /** Whether the called pose is shown: "up" by raised wrists, "rock" and "paper" by the hand. */
  statuePoseOn(called: string, shape: string, wrists: boolean): boolean;
}

export const STATUE_LIB = `${HOLD_TEXT}
function runStatueStep(state, sample) {
  var statue = state || { inHold: null, outHold: null, acquired: false, left: false };
  if (statue.left) return { state: statue, acquired: true, left: true, inPose: false };

  var inPose = !!sample.pose;
  var hold = null;
  if (statue.acquired) {
    hold = takeHold(statue.outHold, sample.now, !inPose);
    statue.outHold = hold.state;
    statue.left = hold.held;
  } else {
    hold = takeHold(statue.inHold, sample.now, inPose);
    statue.inHold = hold.state;
    statue.acquired = hold.held;
  }
  return { state: statue, acquired: statue.acquired, left: statue.left, inPose: inPose };
}

function statuePoseOn(called, shape, wrists) {
  if (called === "up") return !!wrists;
  return (called === "rock" || called === "paper") && shape === called;
}
`;

export const { runStatueStep, statuePoseOn } = rulesFrom<StatueRules>(STATUE_LIB, [
  "runStatueStep",
  "statuePoseOn",
]);
