/*
 * Rates how completely a body is in the picture, with one function for each way a lift needs to
 * see it. All three count the joints that `inFrame` accepts and return 1 only when nothing is
 * missing. A partial count gives a lower level that rises with each part found, and two of them
 * also test the posture once all the joints are there.
 */
import { meanOf, span } from "../body/geometry";
import {
  ANKLES,
  HIPS,
  inFrame,
  KNEES,
  LEFT,
  NOSE,
  NOSE_VISIBLE,
  type PosePoints,
  RIGHT,
  SHOULDERS,
  VISIBLE,
} from "../body/landmarks";

// How much of the body is in the picture, 0..1.

/** The whole body, upright. */
export function standingLevel(points: PosePoints): number {
  const joints = [...SHOULDERS, ...HIPS, ...KNEES, ...ANKLES];
  // The head counts as one more joint: with one hip missing, the share is 8 / 9 and the level
  // about 0.49.
  const share = (shown(points, joints) + Number(headShown(points))) / (joints.length + 1);
  if (share < 1) return 0.05 + share * 0.5;
  const [shoulders, hips, knees, ankles] = [SHOULDERS, HIPS, KNEES, ANKLES].map(
    (pair) => meanOf(points, pair, "y") ?? 0,
  );
  // y grows downwards, so each pair must lie clearly below the one before.
  const upright = shoulders + 0.04 < hips && hips + 0.04 < knees && knees + 0.02 < ankles;
  return upright ? 1 : 0.45;
}

/** All of the joints, of a body that faces the camera. */
export function facingLevel(points: PosePoints, joints: number[]): number {
  const share = shown(points, joints) / joints.length;
  if (share < 1) return 0.05 + share * 0.4;
  const [left, right] = SHOULDERS.map((shoulder) => points[shoulder]);
  // `joints` need not include the shoulders, so they are checked here again.
  const facing = shown(points, SHOULDERS) === 2 && left && right && span(left, right) >= 0.08;
  return facing ? 1 : 0.4;
}

/** The head, a foot and one whole leg. */
export function headToFootLevel(points: PosePoints): number {
  const foot = shown(points, ANKLES) > 0;
  // The three joints must belong to the same leg; a left hip with a right knee does not count.
  const leg = [LEFT, RIGHT].some(({ hip, knee, ankle }) => shown(points, [hip, knee, ankle]) === 3);
  const passed = [headShown(points), foot, leg].filter(Boolean).length;
  return passed === 3 ? 1 : 0.05 + (passed / 3) * 0.55;
}

function shown(points: PosePoints, joints: number[]): number {
  return joints.filter((joint) => inFrame(points[joint], VISIBLE)).length;
}

function headShown(points: PosePoints): boolean {
  return inFrame(points[NOSE], NOSE_VISIBLE);
}
