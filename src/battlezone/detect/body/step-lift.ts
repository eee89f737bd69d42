import { rulesOf } from "../lift-rules";
import type { BodyPose } from "./body-pose";
import type { LiftStep } from "./readiness";

/** The phase a lift begins in: "wait" when its start pose must be held first. */
export function startPhase(fightType: string): string {
  return rulesOf(fightType).startPhase;
}

/** Judges one frame of a lift whose whole state is its phase. */
export function stepLift(fightType: string, phase: string, body: BodyPose, now = 0): LiftStep {
  return rulesOf(fightType).step(phase, body, now);
}
