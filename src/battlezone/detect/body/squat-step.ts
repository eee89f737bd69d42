import { CUE_KNEES_APART, CUE_STEP_BACK, type Cue } from "../coach/cues";
import type { BodyPose } from "./body-pose";
import { kneesTooClose, squatAngle, squatPicture } from "./legs";
import { held, type LiftStep } from "./readiness";
import { BENT, squatBend } from "./squat-bend";
import { bodyHeights, hipDrop, learnStandHip } from "./squat-hips";

export interface SquatState {
  /** "down" from the first bend until the body has risen; any other text reads as "stand". */
  phase: string;
  /** Where the hips are in the picture (y) when the person stands; null until learned. */
  standHip: number | null;
  /** This descent has reached the bottom and cannot count again. */
  bottomed: boolean;
  /** The person has been seen standing since coming into the picture. */
  seenStand: boolean;
}

export interface SquatStep extends SquatState {
  /** Reps counted in this frame. */
  added: number;
  cue: Cue | "";
}

/** Knees at least this straight, in degrees, show where the hips are when standing. */
const STRAIGHT = 115;
/** A knee bent this far is at the bottom when the hips cannot tell. */
const DEEPEST = 30;
const BOTTOM_DROP = 0.5;
const RISEN_DROP = 0.25;

/** Counts one rep for each descent: at the bottom, and only after a stand. */
export function stepSquatPose(state: SquatState, body: BodyPose): SquatStep {
  const points = body.landmarks;
  if (!squatPicture(points)) {
    // Whoever comes back may stand elsewhere, so the height of the hips is learned anew.
    const gone = { phase: "stand", standHip: null, bottomed: false, seenStand: false };
    return { ...gone, added: 0, cue: CUE_STEP_BACK };
  }

  const down = state.phase === "down";
  const { knee, views, uneven, even } = squatBend(body);
  const heights = bodyHeights(points);
  const next: SquatStep = {
    phase: down ? "down" : "stand",
    standHip: state.standHip,
    bottomed: state.bottomed,
    seenStand: state.seenStand || (knee !== null && knee > BENT),
    added: 0,
    cue: "",
  };
  if (knee === null || heights.hips === null) return next;

  if (!down && knee >= STRAIGHT) next.standHip = learnStandHip(state.standHip, heights);
  if (kneesTooClose(body.figure)) next.cue = CUE_KNEES_APART;
  const drop = hipDrop(next.standHip, heights);
  const hipsUp = drop !== null && drop < RISEN_DROP;
  // An upright back keeps the body tall: its hips are at the knees before they have sunk by half.
  const atKnees = !hipsUp && heights.knees !== null && heights.hips >= heights.knees;
  const low = drop === null ? knee <= DEEPEST : drop >= BOTTOM_DROP || atKnees;
  const atBottom = even && !uneven && low;

  // One open view of the knees is a rise only with the hips up: at the bottom the two may disagree.
  const kneeOpen = views.some((angle) => angle !== null && angle >= BENT);
  const rose = !atBottom && (knee >= STRAIGHT || (kneeOpen && hipsUp));
  if (down && rose) return { ...next, phase: "stand", bottomed: false };

  if (next.cue || (!down && (knee > BENT || uneven))) return next;
  if (!atBottom || next.bottomed) return { ...next, phase: "down" };
  return { ...next, phase: "down", bottomed: true, added: next.seenStand ? 1 : 0 };
}

/** Knee angles, in degrees, where nothing but the phase is kept. */
const DOWN_ANGLE = 100;
const UP_ANGLE = 160;

/** For a caller that keeps nothing but the phase: counts a knee that has bent and is straight again. */
export function stepSquat(phase: string, body: BodyPose): LiftStep {
  const angle = squatAngle(body);
  if (phase !== "down") return held(angle !== null && angle <= DOWN_ANGLE ? "down" : "stand");
  return angle !== null && angle >= UP_ANGLE ? { ...held("stand"), added: 1 } : held("down");
}
