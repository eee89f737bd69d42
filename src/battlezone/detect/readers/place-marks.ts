import type { FrameSize } from "../body/body-pose";
import { LEFT, NOSE, type PosePoints, RIGHT } from "../body/landmarks";

/** Lower than for the judges: a point that they don't trust still helps to see the body. */
const DRAWN = 0.35;

export interface Spot {
  x: number;
  y: number;
}

/**
 * Where the points of a body lie on a view that the camera's picture covers whole, so that some of it
 * is cut off; null for points that the detector isn't sure of.
 */
export function placeMarks(
  marks: PosePoints,
  view: FrameSize,
  frame: FrameSize,
  isMirrored: boolean,
): (Spot | null)[] {
  if (view.width < 1 || view.height < 1) return marks.map(() => null);
  // A frame that doesn't tell its size passes for the view.
  const picture = frame.width > 1 && frame.height > 1 ? frame : view;
  const scale = Math.max(view.width / picture.width, view.height / picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  return marks.map((mark) => {
    if (!mark || !(mark.visibility >= DRAWN)) return null;
    const x = isMirrored ? 1 - mark.x : mark.x;
    return {
      x: x * width - (width - view.width) / 2,
      y: mark.y * height - (height - view.height) / 2,
    };
  });
}

const limbs = ({ shoulder, elbow, wrist, hip, knee, ankle }: typeof LEFT) => [
  [shoulder, elbow],
  [elbow, wrist],
  [wrist, wrist + 2],
  [wrist, wrist + 4],
  [wrist, wrist + 6],
  [wrist + 2, wrist + 4],
  [shoulder, hip],
  [hip, knee],
  [knee, ankle],
  [ankle, ankle + 2],
  [ankle, ankle + 4],
  [ankle + 2, ankle + 4],
];

/** Which points of the body model are joined by a line. */
export const BONES = [
  [NOSE, 1],
  [1, 2],
  [2, 3],
  [3, 7],
  [NOSE, 4],
  [4, 5],
  [5, 6],
  [6, 8],
  [9, 10],
  [LEFT.shoulder, RIGHT.shoulder],
  [LEFT.hip, RIGHT.hip],
  ...limbs(LEFT),
  ...limbs(RIGHT),
] as [number, number][];
