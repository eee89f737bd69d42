import type { FaceReading } from "./face-reading";

/** What a face rule gives for one frame beside its verdict. */
export interface FaceStep<State> {
  state: State;
  inFrame: boolean;
  /** The line for the player; "" when all is well. */
  issue: string;
  /** Readings for a diagnosis. */
  detail: string;
}

/** Why no face can be judged in this frame. */
export function faceIssue({ black, face }: FaceReading): string {
  if (black) return "Camera picture is black.";
  return face ? "" : "Face is out of the frame.";
}
