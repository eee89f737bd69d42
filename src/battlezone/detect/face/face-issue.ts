import { NUMBER_TEXT } from "../rule-text";

/** What a face rule gives for one frame beside its verdict. */
export interface FaceStep<State> {
  state: State;
  inFrame: boolean;
  /** The line for the player; "" when all is well. */
  issue: string;
  /** Readings for a diagnosis. */
  detail: string;
}

export const FACE_TEXT = `${NUMBER_TEXT}
function faceIssue(reading) {
  if (reading.black) return "Camera picture is black.";
  return reading.face ? "" : "Face is out of the frame.";
}
`;
