import { createStore, type Store } from "../../../platform/store";
import type { FrameSize } from "../body/body-pose";
import type { PosePoints } from "../body/landmarks";
import { blankCall, type CoachCall } from "../coach/coach-call";
import type { GaugeLevels } from "../gauge/gauge-levels";
import { isPoseModelError } from "./retry-pose-load";

/** What the camera shows of a body, anew with every frame: only small views may read it. */
export interface PoseSight {
  /** What the user is to mend or to do next; "" when all is well. */
  cue: string;
  /** The cue tells why the camera can't judge anything. It goes before all other lines. */
  isBlind: boolean;
  call: CoachCall;
  levels: GaugeLevels | null;
  /** Empty while nobody is seen. */
  marks: PosePoints;
  frame: FrameSize;
  /** The detector's own count of its frames. */
  frameNumber: number;
}

export const blankSight: PoseSight = {
  cue: "",
  isBlind: false,
  call: blankCall,
  levels: null,
  marks: [],
  frame: { width: 0, height: 0 },
  frameNumber: 0,
};

/** Why nothing can be seen until the model is loaded anew, which `PoseWatch` offers; else "". */
export const modelFailure = ({ isBlind, cue }: PoseSight): string =>
  isBlind && isPoseModelError(cue) ? cue : "";

export const createSight = (): Store<PoseSight> => createStore(blankSight);
