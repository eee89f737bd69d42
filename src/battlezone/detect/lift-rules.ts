import type { Lift } from "../core/lift-table";
import { isLift } from "../core/lifts";
import { stepPullUp, stepPushUp, stepSitUp } from "./body/angle-lifts";
import type { BodyPose } from "./body/body-pose";
import { stepHighKnees } from "./body/high-knees-step";
import { stepJack } from "./body/jack-step";
import {
  ANKLES,
  allSeen,
  JACK_JOINTS,
  KNEES,
  LEG_JOINTS,
  oneSideSeen,
  type PosePoints,
  PULL_UP_JOINTS,
  WRISTS,
} from "./body/landmarks";
import { squatPicture } from "./body/legs";
import { type LungeState, type LungeStep, stepLunge, stepLungePose } from "./body/lunge-step";
import type { LiftStep } from "./body/readiness";
import { type SquatState, type SquatStep, stepSquat, stepSquatPose } from "./body/squat-step";
import { CUE_LUNGE_NO_SQUAT } from "./coach/cues";
import { type FaultWords, FIX_POSE, KEEP_FEET, SQUARE_SHOULDERS } from "./coach/fault-words";
import { pullCheck, pushChecks, sitCheck } from "./form/floor-bar-checks";
import type { FormCheck } from "./form/form-read";
import { shoulderCheck, squatChecks } from "./form/stance-checks";
import { highKneeChecks, jackCheck, lungeCheck } from "./form/standing-checks";
import { facingLevel, headToFootLevel, standingLevel } from "./gauge/frame-level";

interface LiftRules {
  /** The phase it begins in: "wait" when its start pose must be held first. */
  startPhase: "wait" | "stand";
  /** Judges one frame of a body that is near enough, by the phase alone. */
  step: (phase: string, body: BodyPose, now: number) => LiftStep;
  /**
   * Judges one frame by more that is remembered of the body, and asks it to step back where it isn't in
   * the picture; null where the phase is enough.
   */
  stepPose: ((state: SquatState & LungeState, body: BodyPose) => SquatStep | LungeStep) | null;
  /** The joints that it is judged by are seen. */
  isShown: (points: PosePoints) => boolean;
  /** How long the body may be in neither of its poses, in ms: it swings from one to the other. */
  swingMs: number;
  /** The tests of its form; those that can't be judged are null. */
  checks: (body: BodyPose) => (FormCheck | null)[];
  /** How the coach calls what `checks` find; what stands in none of them is "Fix your pose." */
  faultWords: FaultWords;
  /** A fight shows its gauges. */
  hasGauges: boolean;
  /** How much of the body that it needs is in the picture, 0..1. */
  frameLevel: (points: PosePoints) => number;
}

/** What lifts on the floor and at the bar have in common. */
const PLAIN = {
  startPhase: "wait",
  stepPose: null,
  swingMs: 0,
  faultWords: [],
  hasGauges: false,
  frameLevel: headToFootLevel,
} as const;

/** How the camera judges each lift. */
const LIFT_RULES: Record<Lift, LiftRules> = {
  squat: {
    startPhase: "stand",
    step: stepSquat,
    stepPose: stepSquatPose,
    isShown: (points) => oneSideSeen(points, "hip", "knee", "ankle"),
    swingMs: 0,
    checks: (body) => (squatPicture(body.landmarks) ? squatChecks(body) : []),
    faultWords: [SQUARE_SHOULDERS, [KNEES, "Bend your knees deeper."], [ANKLES, KEEP_FEET]],
    hasGauges: true,
    frameLevel: headToFootLevel,
  },
  jack: {
    startPhase: "wait",
    step: (phase, { landmarks }, now) => stepJack(phase, landmarks, now),
    stepPose: null,
    isShown: (points) => allSeen(points, JACK_JOINTS),
    swingMs: 500,
    checks: ({ landmarks }) => [shoulderCheck(landmarks), jackCheck(landmarks)],
    // Arms that are neither up nor down mark the shoulders too.
    faultWords: [[WRISTS, FIX_POSE], SQUARE_SHOULDERS],
    hasGauges: true,
    frameLevel: (points) => facingLevel(points, JACK_JOINTS),
  },
  high_knees: {
    startPhase: "wait",
    step: (phase, { landmarks }, now) => stepHighKnees(phase, landmarks, now),
    stepPose: null,
    isShown: (points) => oneSideSeen(points, "hip", "knee"),
    swingMs: 350,
    checks: (body) => [shoulderCheck(body.landmarks), ...highKneeChecks(body)],
    // Only a standing leg that bends marks an ankle.
    faultWords: [
      SQUARE_SHOULDERS,
      [ANKLES, "Stand on a straight leg."],
      [KNEES, "Lift your knee higher."],
    ],
    hasGauges: true,
    frameLevel: (points) => facingLevel(points, LEG_JOINTS),
  },
  lunge: {
    startPhase: "stand",
    step: stepLunge,
    stepPose: stepLungePose,
    isShown: (points) => allSeen(points, LEG_JOINTS),
    swingMs: 0,
    checks: (body) => [shoulderCheck(body.landmarks), lungeCheck(body)],
    faultWords: [SQUARE_SHOULDERS, [ANKLES, KEEP_FEET], [KNEES, CUE_LUNGE_NO_SQUAT]],
    hasGauges: true,
    frameLevel: standingLevel,
  },
  push_ups: {
    ...PLAIN,
    step: stepPushUp,
    isShown: (points) => oneSideSeen(points, "shoulder", "elbow", "wrist", "hip", "ankle"),
    checks: pushChecks,
  },
  sit_up: {
    ...PLAIN,
    step: stepSitUp,
    isShown: (points) => oneSideSeen(points, "shoulder", "hip", "knee"),
    checks: ({ landmarks }) => [sitCheck(landmarks)],
  },
  pull_ups: {
    ...PLAIN,
    step: stepPullUp,
    isShown: (points) => allSeen(points, PULL_UP_JOINTS),
    checks: ({ landmarks }) => [pullCheck(landmarks)],
  },
};

/** Of a lift that the app doesn't know yet, bent knees count. */
const NEW_LIFT: LiftRules = {
  ...LIFT_RULES.squat,
  stepPose: null,
  checks: squatChecks,
  hasGauges: false,
};

/** The rules of a fight, by what the server calls it; squats where it says nothing. */
export function rulesOf(fightType: string): LiftRules {
  const lift = fightType || "squat";
  return isLift(lift) ? LIFT_RULES[lift] : NEW_LIFT;
}

export const startPhase = (fightType: string): string => rulesOf(fightType).startPhase;
