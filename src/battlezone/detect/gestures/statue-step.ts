import { type HoldState, takeHold } from "../take-hold";

interface StatueState {
  inHold: HoldState | null;
  outHold: HoldState | null;
  /** The pose was held long enough to start. */
  acquired: boolean;
  /** The pose was left long enough to end the game; it stays so. */
  left: boolean;
}

/** Get into the called pose and stay in it. The state is changed in place. */
export function runStatueStep(
  state: StatueState | null,
  { now, pose }: { now: number; pose: boolean },
): { state: StatueState; acquired: boolean; left: boolean; inPose: boolean } {
  const statue = state ?? { inHold: null, outHold: null, acquired: false, left: false };
  if (statue.left) return { state: statue, acquired: true, left: true, inPose: false };

  if (statue.acquired) {
    const hold = takeHold(statue.outHold, now, !pose);
    statue.outHold = hold.state;
    statue.left = hold.held;
  } else {
    const hold = takeHold(statue.inHold, now, pose);
    statue.inHold = hold.state;
    statue.acquired = hold.held;
  }
  return { state: statue, acquired: statue.acquired, left: statue.left, inPose: pose };
}

/** Whether the called pose is shown: "up" by raised wrists, "rock" and "paper" by the hand. */
export function statuePoseOn(called: string, shape: string, wrists: boolean): boolean {
  if (called === "up") return wrists;
  return (called === "rock" || called === "paper") && shape === called;
}
