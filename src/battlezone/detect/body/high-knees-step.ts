import { CUE_KNEE_DOWN, CUE_KNEE_UP } from "../coach/cues";
import { LEFT, type PosePoints, RIGHT } from "./landmarks";
import { footLift, kneeDrop } from "./legs";
import { held, type LiftStep, poseWait, waiting } from "./readiness";

const PUT_DOWN = 0.04;
const FOOT_UP = 0.06;

/**
 * Counts each knee that was raised above its hip and is put down again. The phase names the
 * raised knees: "none", "L", "R" or "LR".
 */
export function stepHighKnees(phase: string, points: PosePoints, now: number): LiftStep {
  const left = kneeDrop(points, LEFT);
  const right = kneeDrop(points, RIGHT);
  const leftFoot = footLift(points, LEFT) > FOOT_UP;
  const rightFoot = footLift(points, RIGHT) > FOOT_UP;

  if (waiting(phase)) {
    const kneesDown = left !== null && right !== null && left >= 0 && right >= 0;
    return poseWait(phase, kneesDown && !leftFoot && !rightFoot, now, "none");
  }

  // Only the higher knee is being raised; the other one merely swings along.
  const leftHigher = left !== null && (right === null || left <= right);
  const steps = [
    { name: "L", drop: left, raised: leftFoot && leftHigher },
    { name: "R", drop: right, raised: rightFoot && !leftHigher },
  ];
  let up = "";
  let added = 0;
  for (const { name, drop, raised } of steps) {
    const wasUp = phase.includes(name);
    if (wasUp && drop !== null && drop >= PUT_DOWN) added += 1;
    else if (wasUp || (raised && drop !== null && drop < 0)) up += name;
  }
  return { ...held(up || "none"), added, cue: up ? CUE_KNEE_DOWN : CUE_KNEE_UP };
}
