import { CUE_LUNGE_BACK, CUE_SIDE, type Cue } from "../coach/cues";
import type { BodyPose } from "./body-pose";
import { flatAngle, span } from "./geometry";
import {
  ANKLES,
  HIPS,
  inFrame,
  KNEES,
  LEFT,
  NOSE,
  type PoseLandmark,
  RIGHT,
  SHOULDERS,
  VISIBLE,
} from "./landmarks";
import { feetSplit } from "./legs";

export type Side = "left" | "right";

/** A whole, upright body seen from the side; angles in degrees, in the plane of the picture. */
export interface LungePicture {
  left: number;
  right: number;
  /** The more bent leg passes for the front one. */
  front: Side;
  /** One foot stands well before the other, and the front knee is not lifted above its hip. */
  split: boolean;
  feetTogether: boolean;
  /** The foot farther to the right in the picture. */
  rightFoot: Side;
}

/** Shoulders farther apart than this share of the torso's height face the camera. */
const SIDE_VIEW = 0.45;
const LEAST_TORSO = 0.05;

const WHOLE_BODY = [NOSE, ...SHOULDERS, ...HIPS, ...KNEES, ...ANKLES];

/** Reads the legs, or gives the cue that says why they cannot be judged. */
export function readLunge(pose: BodyPose): LungePicture | Cue {
  const { landmarks, figure } = pose;
  if (!WHOLE_BODY.every((index) => inFrame(landmarks[index], VISIBLE))) return CUE_LUNGE_BACK;
  const body = figure as readonly PoseLandmark[];
  const [leftShoulder, rightShoulder] = SHOULDERS.map((index) => body[index]);
  const torso = Math.abs((leftShoulder.y + rightShoulder.y) / 2 - body[LEFT.hip].y);
  if (!upright(body) || torso < LEAST_TORSO) return CUE_LUNGE_BACK;
  if (span(leftShoulder, rightShoulder) / torso > SIDE_VIEW) return CUE_SIDE;

  const [left, right] = [LEFT, RIGHT].map((leg) => flatAngle(pose, leg.hip, leg.knee, leg.ankle));
  if (left === null || right === null) return CUE_LUNGE_BACK;
  const front = left <= right ? LEFT : RIGHT;
  const kneeUp = body[front.knee].y < body[front.hip].y;
  const apart = feetSplit(pose);
  return {
    left,
    right,
    front: front === LEFT ? "left" : "right",
    split: apart && !kneeUp,
    feetTogether: !apart && !kneeUp,
    rightFoot: body[LEFT.ankle].x > body[RIGHT.ankle].x ? "left" : "right",
  };
}

function upright(body: readonly PoseLandmark[]): boolean {
  const [hips, knees, ankles] = [HIPS, KNEES, ANKLES].map(
    ([left, right]) => (body[left].y + body[right].y) / 2,
  );
  return body[NOSE].y + 0.04 < hips && hips + 0.04 < knees && knees + 0.02 < ankles;
}
