import type { PoseLandmark } from "../body/landmarks";
import type { LiftFrame } from "../body/watch-step";
import type { BodyMove } from "./body-moves";
import { type BodyView, poseBody } from "./posed-body";

/** What the camera tells of one frame. */
export type CameraView = Pick<LiftFrame, "luma" | "pose" | "width" | "height">;

/** An upright phone that stands a few steps away. */
export const BODY_VIEW: BodyView = {
  turn: 0,
  scale: 0.38,
  x: 0.5,
  floor: 0.92,
  aspect: 9 / 16,
  depth: 1,
};

/**
 * What the camera detector reports of a movement at one moment. `noise` gives numbers around 0
 * by which the points miss their places.
 */
export function bodyFrame(
  { stance, view, dark, ms: length }: BodyMove,
  ms: number,
  noise: () => number,
): CameraView {
  const luma = dark ? { mean: 14, nearBlack: 0.7 } : { mean: 120, nearBlack: 0.05 };
  const held = stance((ms % length) / length);
  if (!held) return { luma, pose: null, width: 0, height: 0 };
  const { landmarks, world, mask, width, height } = poseBody(held, { ...BODY_VIEW, ...view });
  return {
    luma,
    width,
    height,
    pose: {
      landmarks: landmarks.map((point) => shaken(point, noise, 0.0015)),
      world: world.map((point) => shaken(point, noise, 0.004)),
      mask,
    },
  };
}

/** Depth is the detector's guess and misses by more. */
function shaken(point: PoseLandmark, noise: () => number, by: number): PoseLandmark {
  return {
    x: point.x + noise() * by,
    y: point.y + noise() * by,
    z: point.z + noise() * by * 2,
    visibility: Math.min(1, Math.max(0, point.visibility + noise() * 0.03)),
  };
}
