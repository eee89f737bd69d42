import { readJack } from "./jack-pose";
import type { PosePoints } from "./landmarks";
import { held, type LiftStep, poseWait, waiting } from "./readiness";

/** Counts a jumping jack when arms and feet have opened together and closed again. */
export function stepJack(phase: string, points: PosePoints, now: number): LiftStep {
  const pose = readJack(points);
  if (waiting(phase)) return pose ? poseWait(phase, pose.closed, now, "closed") : held("wait");
  if (phase === "open") return pose?.closed ? { ...held("closed"), added: 1 } : held("open");
  return held(pose?.open ? "open" : "closed");
}
