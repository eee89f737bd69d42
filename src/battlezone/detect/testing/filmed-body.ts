import type { FrameSize } from "../body/body-pose";
import {
  ANKLES,
  HIPS,
  KNEES,
  LEFT,
  NOSE,
  type PoseLandmark,
  RIGHT,
  SHOULDERS,
  WRISTS,
} from "../body/landmarks";
import type { CameraView } from "./moving-body";

/** Both ends of a movement: x, y and z of each joint in hundredths of a leg's length. */
export interface FilmedMove {
  up: number[];
  down: number[];
}

const ELBOWS = [LEFT.elbow, RIGHT.elbow];
const JOINTS = [NOSE, ...SHOULDERS, ...ELBOWS, ...WRISTS, ...HIPS, ...KNEES, ...ANKLES];

/**
 * What the detector reports of a real person, from up (0) to down (1), who fills the frame as well
 * as can be. It makes out `depth` of the depth that the film has.
 */
export function filmedFrame(
  { up, down }: FilmedMove,
  bend: number,
  { width, height }: FrameSize,
  depth: number,
  noise: () => number,
): CameraView {
  const [x, y] = [0, 1].map((axis) => extentOf([...up, ...down], axis));
  const scale = 0.8 * Math.min(width / x.length, height / y.length);
  const landmarks: PoseLandmark[] = [];
  JOINTS.forEach((joint, at) => {
    const [across, below, behind] = [0, 1, 2].map((axis) => {
      const from = up[at * 3 + axis];
      return (from + (down[at * 3 + axis] - from) * bend) * scale;
    });
    landmarks[joint] = {
      x: 0.5 + (across - x.middle * scale) / width + noise() * 0.0015,
      y: 0.5 + (below - y.middle * scale) / height + noise() * 0.0015,
      z: (behind * depth) / width + noise() * 0.003,
      visibility: 0.95,
    };
  });
  const luma = { mean: 120, nearBlack: 0.05 };
  return { luma, pose: { landmarks, world: [], mask: null }, width, height };
}

function extentOf(pose: number[], axis: number): { middle: number; length: number } {
  const places = pose.filter((_, at) => at % 3 === axis);
  const [least, most] = [Math.min(...places), Math.max(...places)];
  return { middle: (least + most) / 2, length: most - least };
}
