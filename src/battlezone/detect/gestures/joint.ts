import type { PoseLandmark } from "../body/landmarks";

/** A point of the body in the picture; x and y run 0..1, y downwards. */
export type Joint = Pick<PoseLandmark, "x" | "y" | "visibility">;

/** Whether the joint's place along this axis can be relied on. */
export function jointSeen(joint: Joint | null, axis: "x" | "y"): joint is Joint {
  return !!joint && Number.isFinite(joint[axis]) && joint.visibility >= 0.5;
}
