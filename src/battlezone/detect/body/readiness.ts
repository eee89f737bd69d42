import { CUE_HOLD_STILL, CUE_SQUAT, type Cue } from "../coach/cues";

/** How long the start pose must be held before reps count. */
const POSE_SETTLE_MS = 1000;

/** What one frame makes of a lift whose whole state is its phase. */
export interface LiftStep {
  phase: string;
  /** Reps counted in this frame. */
  added: number;
  /** A fault of the camera angle that keeps the frame from being judged. */
  view: "side" | "hang" | null;
  cue?: Cue | "";
}

/** A frame that changes nothing. */
export function held(phase: string, view: LiftStep["view"] = null): LiftStep {
  return { phase, added: 0, view };
}

const SINCE = "wait:";

export function waiting(phase: string): boolean {
  return phase === "wait" || phase.startsWith(SINCE);
}

/**
 * The start pose must be held without a break before the lift enters its first counting phase.
 * The phase text "wait:<ms>" remembers since when it has been held.
 */
export function poseWait(phase: string, ok: boolean, now: number, next: string): LiftStep {
  if (!ok) return { ...held("wait"), cue: CUE_HOLD_STILL };
  const since = phase.startsWith(SINCE) ? Number(phase.slice(SINCE.length)) : Number.NaN;
  if (!Number.isFinite(since)) return { ...held(`${SINCE}${now}`), cue: CUE_HOLD_STILL };
  if (now - since < POSE_SETTLE_MS) return { ...held(phase), cue: CUE_HOLD_STILL };
  return { ...held(next), cue: CUE_SQUAT };
}
