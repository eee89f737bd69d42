import { CUE_LUNGE_BEND, CUE_LUNGE_NO_SQUAT, CUE_LUNGE_STEP, type Cue } from "../coach/cues";
import type { BodyPose } from "./body-pose";
import { type LungePicture, readLunge, type Side } from "./lunge-picture";
import type { LiftStep } from "./readiness";

export interface LungeState {
  /**
   * "lunge" from the counted bend until the feet come together, "step" with a foot forward or on
   * the way to it; any other text reads as "stand".
   */
  phase: string;
  /** A lunge has counted and neither a stand nor a change of legs has followed it. */
  bottomed: boolean;
  /** Both legs have been seen straight since the body came into the picture. */
  seenStand: boolean;
  /** The front leg of the counted lunge. */
  lead: Side | null;
  /** The foot farther to the right in the picture as that lunge counted. */
  rightFoot: Side | null;
}

export interface LungeStep extends LungeState {
  /** Reps counted in this frame. */
  added: number;
  cue: Cue | "";
}

/** Knee angles in degrees. */
const BOTTOM = 140;
const STRAIGHT = 155;
const RELEASED = 125;
const SQUAT = 90;

/** Counts one rep for each lunge, at the bottom; the other leg may follow without a full stand. */
export function stepLungePose(state: LungeState, body: BodyPose): LungeStep {
  const none = { phase: "stand", bottomed: false, lead: null, rightFoot: null, added: 0 };
  const picture = readLunge(body);
  if (typeof picture === "string") return { ...none, seenStand: false, cue: picture };

  const { left, right, front, split, feetTogether, rightFoot } = picture;
  const bent = Math.min(left, right);
  const straight = bent >= STRAIGHT;
  const seenStand = state.seenStand || straight;

  if (state.bottomed && !straight && !legsChanged(state, picture)) {
    const { phase, bottomed, lead } = state;
    const same = { bottomed, lead, rightFoot: state.rightFoot, seenStand, added: 0 };
    return { ...same, cue: "", phase: feetTogether ? "step" : phase };
  }
  if (split && bent <= BOTTOM && seenStand) {
    const counted = { phase: "lunge", bottomed: true, lead: front, rightFoot, added: 1 };
    return { ...counted, seenStand, cue: "" };
  }
  if (footForward(state, straight, split && seenStand)) {
    return { ...none, phase: "step", seenStand, cue: CUE_LUNGE_BEND };
  }
  const squat = feetTogether && bent <= SQUAT;
  return { ...none, seenStand, cue: squat ? CUE_LUNGE_NO_SQUAT : CUE_LUNGE_STEP };
}

/**
 * The other leg has taken over from the counted one. Both knees pass the same angles as a single
 * lunge rises, so the feet tell: they have changed places, with a stop together on the way or,
 * in a jump, with the old front leg open again.
 */
function legsChanged({ phase, lead, rightFoot }: LungeState, picture: LungePicture): boolean {
  if (!lead || !picture.split || picture.rightFoot === rightFoot) return false;
  return phase === "step" || (picture.front !== lead && picture[lead] >= RELEASED);
}

function footForward({ phase, bottomed }: LungeState, straight: boolean, split: boolean): boolean {
  if (bottomed) return !straight;
  return split || (phase === "step" && !straight);
}

/** For a caller that keeps nothing but the phase. */
export function stepLunge(phase: string, body: BodyPose): LiftStep {
  const bottomed = phase === "lunge";
  const seenStand = phase === "stand" || bottomed;
  const state = { phase, bottomed, seenStand, lead: null, rightFoot: null };
  const step = stepLungePose(state, body);
  return { phase: step.phase, added: step.added, view: null, cue: step.cue };
}
