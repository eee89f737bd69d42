import type { BodyPose } from "../body/body-pose";
import { meanOf, sideways, span } from "../body/geometry";
import {
  allSeen,
  type BodySide,
  HIPS,
  KNEES,
  LEFT,
  type PosePoints,
  RIGHT,
  SHOULDERS,
  seen,
  unseen,
} from "../body/landmarks";
import { kneesTooClose, legAngle } from "../body/legs";
import type { FormCheck } from "./form-read";

/** Share of their spread by which two points may differ in height and still be level. */
const LEVEL = 0.35;
/** Hips closer together than this count as this far apart. */
const LEAST_SPREAD = 0.08;
const OFF_CENTRE = 0.55;

/** The whole stance of a body that squats. */
export function squatChecks(body: BodyPose): (FormCheck | null)[] {
  const points = body.landmarks;
  return [
    shoulderCheck(points),
    hipLevel(points),
    kneeWidth(body.figure),
    kneeLine(body, LEFT),
    kneeLine(body, RIGHT),
  ];
}

// Seen from the side, the nearer joint of a pair looks lower or higher than the other, a torso that
// leans forwards carries its shoulders away from the hips, and a bent knee leaves the line of its leg.
// None of it is a fault.

/** The shoulders are level and stand over the hips. */
export function shoulderCheck(points: PosePoints): FormCheck {
  const [left, right] = SHOULDERS.map((index) => seen(points, index));
  if (!left || !right) return { ok: false, points: unseen(points, SHOULDERS) };
  if (sideways(points)) return { ok: true, points: SHOULDERS };
  const spread = span(left, right);
  const middle = (left.x + right.x) / 2;
  const tilted = Math.abs(left.y - right.y) > spread * LEVEL;
  const shift = Math.abs(middle - (meanOf(points, HIPS, "x") ?? middle));
  return { ok: !tilted && shift <= spread * OFF_CENTRE, points: SHOULDERS };
}

export function hipLevel(points: PosePoints): FormCheck | null {
  const [left, right] = HIPS.map((index) => seen(points, index));
  if (!left || !right) return null;
  const spread = Math.max(span(left, right), LEAST_SPREAD);
  const level = Math.abs(left.y - right.y) <= spread * LEVEL;
  return { ok: level || sideways(points), points: HIPS };
}

export function kneeWidth(points: PosePoints): FormCheck | null {
  return allSeen(points, KNEES) ? { ok: !kneesTooClose(points), points: KNEES } : null;
}

/** A bend this deep hides where the knee stands. */
const DEEP_BEND = 100;
const LEAST_LEG = 0.08;
const INWARD = 0.05;

/** The knee does not cave in from the line between hip and ankle. */
export function kneeLine(body: BodyPose, leg: BodySide): FormCheck | null {
  const points = body.landmarks;
  const [hip, knee, ankle] = [leg.hip, leg.knee, leg.ankle].map((index) => seen(points, index));
  if (!hip || !knee || !ankle) return null;
  const fine = { ok: true, points: [leg.knee] };
  const bend = legAngle(body, leg);
  const length = ankle.y - hip.y;
  const deep = bend !== null && bend <= DEEP_BEND;
  if (deep || length < LEAST_LEG || sideways(points)) return fine;
  const share = (knee.y - hip.y) / length;
  if (share < 0.15 || share > 0.85) return fine;

  const lineX = hip.x + (ankle.x - hip.x) * share;
  const centre = meanOf(points, HIPS, "x") ?? lineX;
  const off = knee.x - lineX;
  const inward = centre === lineX ? Math.abs(off) : off * Math.sign(centre - lineX);
  return { ...fine, ok: inward <= INWARD };
}
