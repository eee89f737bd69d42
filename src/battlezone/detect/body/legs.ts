import type { BodyPose } from "./body-pose";
import { jointAngle, smaller, span } from "./geometry";
import {
  ANKLES,
  BODY_POINTS,
  type BodySide,
  HIPS,
  inFrame,
  KNEES,
  LEFT,
  NOSE,
  NOSE_VISIBLE,
  type PosePoints,
  RIGHT,
  seen,
  VISIBLE,
} from "./landmarks";

/** Hips closer than this in the picture belong to a body seen from the side. */
const LEAST_HIP_WIDTH = 0.04;
const KNEES_APART = 0.75;
const FEET_SPLIT = 0.12;

/** The angle at one knee, or null when the leg is not seen whole. */
export function legAngle(body: BodyPose, leg: BodySide): number | null {
  return jointAngle(body, leg.hip, leg.knee, leg.ankle);
}

/** The angle of the more bent knee. */
export function squatAngle(body: BodyPose): number | null {
  if (body.landmarks.length < BODY_POINTS) return null;
  return smaller(legAngle(body, LEFT), legAngle(body, RIGHT));
}

/** The knees cave in towards each other; never said of a body seen from the side. */
export function kneesTooClose(points: PosePoints): boolean {
  const [leftHip, rightHip] = HIPS.map((index) => seen(points, index));
  const [leftKnee, rightKnee] = KNEES.map((index) => seen(points, index));
  if (!leftHip || !rightHip || !leftKnee || !rightKnee) return false;
  const hipWidth = span(leftHip, rightHip);
  return hipWidth >= LEAST_HIP_WIDTH && span(leftKnee, rightKnee) < hipWidth * KNEES_APART;
}

/** Head and at least one foot are in the picture. */
export function squatPicture(points: PosePoints): boolean {
  return (
    inFrame(points[NOSE], NOSE_VISIBLE) && ANKLES.some((ankle) => inFrame(points[ankle], VISIBLE))
  );
}

/** How far the knee hangs below its hip in the picture; negative above it. */
export function kneeDrop(points: PosePoints, side: BodySide): number | null {
  const hip = seen(points, side.hip);
  const knee = seen(points, side.knee);
  return hip && knee && knee.y - hip.y;
}

/** How far the foot is lifted above the other one in the picture; 0 when one is not seen. */
export function footLift(points: PosePoints, side: BodySide): number {
  const foot = seen(points, side.ankle);
  const other = seen(points, side === LEFT ? RIGHT.ankle : LEFT.ankle);
  return foot && other ? other.y - foot.y : 0;
}

/** Seen from the side, one foot stands well before the other. */
export function feetSplit({ figure }: BodyPose): boolean {
  const [left, right] = ANKLES.map((index) => seen(figure, index));
  return left !== null && right !== null && span(left, right) >= FEET_SPLIT;
}
