import { stepPullUp, stepPushUp, stepSitUp } from "./angle-lifts";
import type { BodyPose } from "./body-pose";
import { stepHighKnees } from "./high-knees-step";
import { stepJack } from "./jack-step";
import { squatAngle } from "./legs";
import { stepLunge } from "./lunge-step";
import { held, type LiftStep } from "./readiness";

const SETTLING = ["jack", "high_knees", "push_ups", "sit_up", "pull_ups"];

/** The phase a lift begins in: "wait" when its start pose must be held first. */
export function startPhase(fightType: string): string {
  return SETTLING.includes(fightType) ? "wait" : "stand";
}

/** Judges one frame of a lift whose whole state is its phase. */
export function stepLift(fightType: string, phase: string, body: BodyPose, now = 0): LiftStep {
  switch (fightType) {
    case "jack":
      return stepJack(phase, body.landmarks, now);
    case "high_knees":
      return stepHighKnees(phase, body.landmarks, now);
    case "lunge":
      return stepLunge(phase, body);
    case "push_ups":
      return stepPushUp(phase, body, now);
    case "sit_up":
      return stepSitUp(phase, body, now);
    case "pull_ups":
      return stepPullUp(phase, body, now);
    default:
      return stepSquat(phase, squatAngle(body));
  }
}

/** Knee angles, in degrees, of lifts that have no rule of their own. */
const DOWN_ANGLE = 100;
const UP_ANGLE = 160;

/** Counts a knee that has bent and is straight again. */
function stepSquat(phase: string, angle: number | null): LiftStep {
  if (phase !== "down") return held(angle !== null && angle <= DOWN_ANGLE ? "down" : "stand");
  return angle !== null && angle >= UP_ANGLE ? { ...held("stand"), added: 1 } : held("down");
}
