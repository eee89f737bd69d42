import type { BodyMaskStats } from "../camera/mask-stats";
import type { PosePoints } from "./landmarks";

/** What the detector reports of a body in one frame. */
export interface LiftPose {
  landmarks: PosePoints;
  /** The same points in the body's own space, in metres. */
  world: PosePoints;
  mask: BodyMaskStats | null;
}

export interface BodyPose extends LiftPose {
  /** The landmarks in real proportions: x and z, too, are shares of the picture's height. */
  figure: PosePoints;
}

/** The size of a camera frame in pixels. */
export interface FrameSize {
  width: number;
  height: number;
}

/** The detector makes people out to be about three times as deep as they are. */
const DEPTH = 1 / 3;

export function bodyPose(pose: LiftPose, { width, height }: FrameSize): BodyPose {
  // A frame that does not tell its size passes for a square.
  const aspect = width > 0 && height > 0 ? width / height : 1;
  const figure = pose.landmarks.map((point) => {
    if (!point) return point;
    const { x, y, z, visibility } = point;
    return { x: x * aspect, y, z: z * aspect * DEPTH, visibility };
  });
  return { ...pose, figure };
}
