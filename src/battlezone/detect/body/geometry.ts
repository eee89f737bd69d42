import type { BodyPose } from "./body-pose";
import {
  allSeen,
  isPlaced,
  LEFT,
  type PoseLandmark,
  type PosePoints,
  RIGHT,
  seen,
  VISIBLE,
  visibilityOf,
} from "./landmarks";

type Place = Pick<PoseLandmark, "x" | "y" | "z">;

/** Least shoulder-hip-ankle angle of a straight body, in degrees. */
export const BODY_LINE = 150;

/** Shoulders farther apart than this in the picture belong to a body that faces the camera. */
const SHOULDER_SPREAD = 0.12;

export function span(a: Place, b: Place): number {
  return Math.abs(a.x - b.x);
}

/** The angle at b between a and c in degrees; 180 when two of them lie on one spot. */
export function kneeAngle(a: Place, b: Place, c: Place): number {
  const ux = a.x - b.x;
  const uy = a.y - b.y;
  const uz = a.z - b.z;
  const vx = c.x - b.x;
  const vy = c.y - b.y;
  const vz = c.z - b.z;
  const lengths = Math.hypot(ux, uy, uz) * Math.hypot(vx, vy, vz);
  if (lengths < 0.000001) return 180;
  const cosine = (ux * vx + uy * vy + uz * vz) / lengths;
  return (Math.acos(Math.min(1, Math.max(-1, cosine))) * 180) / Math.PI;
}

/** The angle at point j of one list, however clear the points are; null when it cannot be taken. */
export function angleOf(points: PosePoints, i: number, j: number, k: number): number | null {
  const [a, b, c] = [points[i], points[j], points[k]];
  return isPlaced(a) && isPlaced(b) && isPlaced(c) ? kneeAngle(a, b, c) : null;
}

/**
 * The angle at joint j. The picture flattens a bend towards the camera and the body space guesses
 * at hidden joints, so the sharper of the two angles counts. Null unless the picture shows all three.
 */
export function jointAngle(body: BodyPose, i: number, j: number, k: number): number | null {
  if (!allSeen(body.landmarks, [i, j, k])) return null;
  return smaller(angleOf(body.figure, i, j, k), angleOf(body.world, i, j, k));
}

/**
 * The angle at joint j in the plane of the picture. It tells more of a limb that is seen from the
 * side than the detector's guess at its depth. Null unless the picture shows all three.
 */
export function flatAngle({ figure }: BodyPose, i: number, j: number, k: number): number | null {
  const [a, b, c] = [i, j, k].map((index) => {
    const point = seen(figure, index);
    return point && { x: point.x, y: point.y, z: 0 };
  });
  return a && b && c && kneeAngle(a, b, c);
}

/** The smaller number, or the one that is there. */
export function smaller(a: number | null, b: number | null): number | null {
  if (a === null) return b;
  return b === null ? a : Math.min(a, b);
}

/** The more clearly seen of two point lists, judged by its worst point; null when neither is seen. */
export function clearer<List extends readonly number[]>(
  points: PosePoints,
  listA: List,
  listB: List,
): List | null {
  const [a, b] = [listA, listB].map((list) =>
    Math.min(...list.map((index) => visibilityOf(points[index]))),
  );
  if (a < VISIBLE && b < VISIBLE) return null;
  return a >= b ? listA : listB;
}

/** Mean x or y of those points that are seen; null when none is. */
export function meanOf(
  points: PosePoints,
  indices: readonly number[],
  axis: "x" | "y",
): number | null {
  let sum = 0;
  let count = 0;
  for (const index of indices) {
    const point = seen(points, index);
    if (!point) continue;
    sum += point[axis];
    count += 1;
  }
  return count > 0 ? sum / count : null;
}

/** The longer side of the box around all seen points, as a share of the picture. */
export function bodySpan(points: PosePoints): number {
  const shown = points.filter((_, index) => seen(points, index)) as PoseLandmark[];
  if (shown.length < 2) return 0;
  const extent = (places: number[]) => Math.max(...places) - Math.min(...places);
  return Math.max(extent(shown.map(({ x }) => x)), extent(shown.map(({ y }) => y)));
}

/** Both shoulders are seen, one before the other. */
export function sideways(points: PosePoints): boolean {
  const left = seen(points, LEFT.shoulder);
  const right = seen(points, RIGHT.shoulder);
  return left !== null && right !== null && span(left, right) <= SHOULDER_SPREAD;
}

/**
 * Push-ups and sit-ups are judged from the side: true when the body faces the camera or stands,
 * null when it cannot be told.
 */
export function needsSide(points: PosePoints): boolean | null {
  const left = seen(points, LEFT.shoulder);
  const right = seen(points, RIGHT.shoulder);
  if (!left || !right) return null;
  if (!sideways(points)) return true;

  const hip = seen(points, LEFT.hip) ?? seen(points, RIGHT.hip);
  const ankle = seen(points, LEFT.ankle) ?? seen(points, RIGHT.ankle);
  if (!hip || !ankle) return null;
  const torsoUpright = Math.abs(left.y - hip.y) > span(left, hip) * 1.4;
  const legsUpright = Math.abs(ankle.y - hip.y) > span(ankle, hip) * 1.2;
  return torsoUpright && legsUpright;
}
