import { fixCue, judgeLight, type LumaStats } from "../camera/light";
import { CUE_FAR, type Cue, STEP_BACK } from "../coach/cues";
import { blankForm } from "../form/form-read";
import { gradeForm } from "../form/grade-form";
import { type HeldForm, holdForm, noForm } from "../form/hold-form";
import { rulesOf } from "../lift-rules";
import { type BodyPose, bodyPose, type FrameSize, type LiftPose } from "./body-pose";
import { judgeDistance } from "./distance";
import type { LungeState } from "./lunge-step";
import type { SquatState } from "./squat-step";

/** One camera frame of a body game. */
export interface LiftFrame extends FrameSize {
  fightType: string;
  /** Time of the frame in ms. */
  now: number;
  luma: LumaStats | null;
  pose: LiftPose | null;
  /** Reps count in this frame. */
  live: boolean;
}

/** What the caller keeps from frame to frame. */
export interface LiftWatchState extends SquatState, LungeState, HeldForm {
  /** Frames in a row without light statistics or without a body. */
  misses: number;
  /** Light and distance have been judged. */
  ready: boolean;
  cue: Cue | "" | null;
  brightness: boolean;
  distanceOk: boolean;
  /** Reps counted in this frame. */
  added: number;
}

/** A body that has yet to be seen standing. */
const unseenBody = {
  standHip: null,
  bottomed: false,
  seenStand: false,
  lead: null,
  rightFoot: null,
};

export const idleWatch: LiftWatchState = {
  ...unseenBody,
  phase: "stand",
  misses: 0,
  ready: false,
  cue: null,
  brightness: false,
  distanceOk: false,
  added: 0,
  ...noForm,
};

/** So many misses in a row start the lift over. */
const MOST_MISSES = 4;

/** Judges one camera frame: light first, then the body and its distance, then the lift itself. */
export function stepWatch(state: LiftWatchState, frame: LiftFrame): LiftWatchState {
  const now = Number.isFinite(frame.now) ? frame.now : 0;
  const body = frame.pose && bodyPose(frame.pose, frame);
  const next = { ...state, added: 0, ...judgeFrame(state, { ...frame, now }, body) };
  const read = next.brightness && body ? gradeForm(frame.fightType, body) : blankForm;
  return { ...next, ...holdForm(state, read, now, rulesOf(frame.fightType).swingMs) };
}

/** What changes with this frame. */
function judgeFrame(
  state: LiftWatchState,
  frame: LiftFrame,
  body: BodyPose | null,
): Partial<LiftWatchState> {
  const { luma, fightType } = frame;
  const misses = state.misses + 1;
  const startOver = {
    phase: rulesOf(fightType).startPhase,
    bottomed: false,
    // A rep that has counted must not count again when the picture comes back at its bottom.
    seenStand: state.seenStand && !state.bottomed,
    ready: true,
    distanceOk: false,
  };
  if (!luma) {
    if (misses < MOST_MISSES) return { misses };
    return { ...startOver, misses, cue: null, brightness: false };
  }

  const light = judgeLight(luma.mean, luma.nearBlack);
  if (light !== "ok") {
    return { ...startOver, misses: 0, cue: fixCue(light, "ok"), brightness: false };
  }
  if (!body) {
    if (misses < MOST_MISSES) return { misses, ready: true, brightness: true };
    return { ...startOver, misses: 0, cue: CUE_FAR, brightness: true };
  }
  return { misses: 0, ready: true, brightness: true, ...judgeLift(state, frame, body) };
}

function judgeLift(
  state: LiftWatchState,
  { fightType, now, live }: LiftFrame,
  body: BodyPose,
): Partial<LiftWatchState> {
  const { startPhase, stepPose, step: stepPhase } = rulesOf(fightType);
  if (stepPose) {
    const step = stepPose(state, body);
    const distanceOk = !step.cue.startsWith(STEP_BACK);
    if (live) return { ...step, distanceOk };
    // The standing height is learned before the fight goes live.
    const standHip = "standHip" in step ? step.standHip : null;
    return { ...unseenBody, phase: startPhase, standHip, cue: step.cue, distanceOk };
  }

  const distance = judgeDistance(body.landmarks, body.mask, fightType);
  if (distance === "far") return { cue: CUE_FAR, distanceOk: false };
  if (distance === "ok" && !live) {
    return { phase: startPhase, cue: null, distanceOk: true };
  }
  const step = stepPhase(state.phase, body, now);
  const viewCue = fixCue("ok", "ok", step.view);
  if (distance === "unsure") return { cue: viewCue, distanceOk: false };
  return { phase: step.phase, added: step.added, cue: step.cue ?? viewCue, distanceOk: true };
}
