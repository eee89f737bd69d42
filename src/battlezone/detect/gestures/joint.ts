import type { PoseLandmark } from "../body/landmarks";

/** A point of the body in the picture; x and y run 0..1, y downwards. */
export type Joint = Pick<PoseLandmark, "x" | "y" | "visibility">;

export const JOINT_TEXT = `
function jointSeen(joint, axis) {
  return !!joint && isFinite(joint[axis]) && isFinite(joint.visibility) && joint.visibility >= 0.5;
}
`;
