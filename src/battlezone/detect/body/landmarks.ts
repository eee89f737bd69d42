/**
 * One point of the 33-point body model. In the picture x and y run 0..1, y downwards; in the
 * body's own space they are metres. z is the depth, smaller towards the camera.
 */
export interface PoseLandmark {
  x: number;
  y: number;
  z: number;
  visibility: number;
}

/** The points of one frame by their index; a detector may send a short list or leave entries out. */
export type PosePoints = readonly (PoseLandmark | null | undefined)[];

/** The joints of one side of the body; left and right are the person's own. */
export interface BodySide {
  shoulder: number;
  elbow: number;
  wrist: number;
  hip: number;
  knee: number;
  ankle: number;
}

export const NOSE = 0;
export const LEFT: BodySide = { shoulder: 11, elbow: 13, wrist: 15, hip: 23, knee: 25, ankle: 27 };
export const RIGHT: BodySide = { shoulder: 12, elbow: 14, wrist: 16, hip: 24, knee: 26, ankle: 28 };

export const SHOULDERS = [LEFT.shoulder, RIGHT.shoulder];
export const WRISTS = [LEFT.wrist, RIGHT.wrist];
export const HIPS = [LEFT.hip, RIGHT.hip];
export const KNEES = [LEFT.knee, RIGHT.knee];
export const ANKLES = [LEFT.ankle, RIGHT.ankle];

export const LEG_JOINTS = [...HIPS, ...KNEES, ...ANKLES];
/** The joints that a jumping jack and a pull-up are judged by. */
export const JACK_JOINTS = [...SHOULDERS, ...WRISTS, ...HIPS, ...ANKLES];
export const PULL_UP_JOINTS = [NOSE, ...WRISTS, ...HIPS];

/** A list this long reaches down to both ankles. */
export const BODY_POINTS = 29;

/** Least visibility of a point that counts as seen. */
export const VISIBLE = 0.5;
/** The nose may be less clear than a joint where only its place in the picture is judged. */
export const NOSE_VISIBLE = 0.35;

/** Points this near to the edge of the picture count as outside. */
export const FRAME_EDGE = 0.02;

/** No body is this many pictures or metres away, so such a number is the detector's slip. */
const FARTHEST = 10;

/** The point is there and each of its numbers can be one of a body. */
export function isPlaced(point: PoseLandmark | null | undefined): point is PoseLandmark {
  if (!point) return false;
  return [point.x, point.y, point.z].every((place) => Math.abs(place) < FARTHEST);
}

/** 0 for a point that is missing or broken. */
export function visibilityOf(point: PoseLandmark | null | undefined): number {
  return isPlaced(point) && point.visibility <= 1 ? point.visibility : 0;
}

/** The point when it is seen, else null. */
export function seen(points: PosePoints, index: number): PoseLandmark | null {
  const point = points[index];
  return point && visibilityOf(point) >= VISIBLE ? point : null;
}

export function allSeen(points: PosePoints, indices: readonly number[]): boolean {
  return indices.every((index) => seen(points, index));
}

/** Those joints are seen of the left or of the right side. */
export function oneSideSeen(points: PosePoints, ...joints: (keyof BodySide)[]): boolean {
  return [LEFT, RIGHT].some((side) => joints.every((joint) => seen(points, side[joint])));
}

export function unseen(points: PosePoints, indices: readonly number[]): number[] {
  return indices.filter((index) => !seen(points, index));
}

/** Clear enough, and not at the very edge of the picture or beyond it. */
export function inFrame(
  point: PoseLandmark | null | undefined,
  leastVisibility: number,
): point is PoseLandmark {
  if (!point || visibilityOf(point) < leastVisibility) return false;
  return [point.x, point.y].every((place) => place >= FRAME_EDGE && place <= 1 - FRAME_EDGE);
}
