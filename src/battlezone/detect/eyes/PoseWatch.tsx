import type { Store } from "../../../platform/store";
import type { CoachCall } from "../coach/coach-call";
import type { GaugeLevels } from "../gauge/gauge-levels";

/** What the camera shows of a body, anew with every frame: only small views may read it. */
export interface PoseSight {
  cue: string;
  call: CoachCall | null;
  levels: GaugeLevels | null;
  marks: readonly unknown[];
  frame: { width: number; height: number };
}

export interface PoseWatchProps {
  fightType: string;
  /** The camera is read. Out of sight it rests all the same. */
  isActive: boolean;
  /** Reps count. */
  isCounting: boolean;
  /** Written with every frame. */
  sight: Store<PoseSight>;
  hasVoice?: boolean;
  onCheck: (check: { brightness: boolean; distance: boolean }) => Promise<unknown>;
  /** Tells the server of one rep. */
  onRep: () => Promise<unknown>;
  /** The phone has counted one, at once. */
  onCounted: () => void;
}

/** Counts what a body does in front of the camera. */
export function PoseWatch(_: PoseWatchProps) {
  return null;
}
