import type { BodyPose } from "../body/body-pose";
import { BODY_LINE, clearer, flatAngle, needsSide } from "../body/geometry";
import {
  ANKLES,
  HIPS,
  KNEES,
  LEFT,
  type PoseLandmark,
  type PosePoints,
  PULL_UP_JOINTS,
  RIGHT,
  SHOULDERS,
  seen,
  unseen,
  WRISTS,
} from "../body/landmarks";
import type { FormCheck } from "./form-read";

const [LEFT_PUSH, RIGHT_PUSH] = [LEFT, RIGHT].map(({ shoulder, elbow, wrist, hip, ankle }) => [
  shoulder,
  elbow,
  wrist,
  hip,
  ankle,
]);
/** Share of the torso's height within which the chest is down near the hands. */
const CHEST_DOWN = 0.45;
const BENT_ELBOW = 110;

/** The body is straight, and the elbow is bent while the chest is down. */
export function pushChecks(pose: BodyPose): (FormCheck | null)[] {
  const points = pose.landmarks;
  const faceOn = needsSide(points);
  if (faceOn === null) return [];
  const side = faceOn ? null : clearer(points, LEFT_PUSH, RIGHT_PUSH);
  if (!side) return [{ ok: false, points: visibleOf(points, [...SHOULDERS, ...HIPS, ...ANKLES]) }];

  const [shoulder, elbow, wrist, hip, ankle] = side;
  const line = flatAngle(pose, shoulder, hip, ankle);
  const straight = { ok: line !== null && line >= BODY_LINE, points: [shoulder, hip, ankle] };
  const body = points as readonly PoseLandmark[];
  const toHands = Math.abs(body[shoulder].y - body[wrist].y);
  const toHips = Math.abs(body[shoulder].y - body[hip].y);
  const bend = flatAngle(pose, shoulder, elbow, wrist);
  if (bend === null || toHands >= toHips * CHEST_DOWN) return [straight];
  return [straight, { ok: bend <= BENT_ELBOW, points: [elbow] }];
}

/** The body lies with its side to the camera. */
export function sitCheck(points: PosePoints): FormCheck {
  const body = [...SHOULDERS, ...HIPS, ...KNEES];
  return { ok: needsSide(points) === false, points: visibleOf(points, body) };
}

/** Head, hands and hips are seen, and a hand is above its shoulder. */
export function pullCheck(points: PosePoints): FormCheck {
  const hidden = unseen(points, PULL_UP_JOINTS);
  if (hidden.length > 0) return { ok: false, points: hidden };
  const hanging = [LEFT, RIGHT].some((side) => {
    const shoulder = seen(points, side.shoulder);
    const wrist = seen(points, side.wrist);
    return shoulder && wrist && wrist.y < shoulder.y;
  });
  const elbows = [LEFT.elbow, RIGHT.elbow].filter((elbow) => seen(points, elbow));
  return { ok: hanging, points: [...elbows, ...WRISTS] };
}

/** The seen ones, or all when none is seen. */
function visibleOf(points: PosePoints, indices: readonly number[]): readonly number[] {
  const visible = indices.filter((index) => seen(points, index));
  return visible.length > 0 ? visible : indices;
}
