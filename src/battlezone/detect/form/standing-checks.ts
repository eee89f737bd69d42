import type { BodyPose } from "../body/body-pose";
import { angleOf } from "../body/geometry";
import { readJack } from "../body/jack-pose";
import {
  ANKLES,
  type BodySide,
  inFrame,
  JACK_JOINTS,
  KNEES,
  LEFT,
  type PosePoints,
  RIGHT,
  SHOULDERS,
  unseen,
  VISIBLE,
  WRISTS,
} from "../body/landmarks";
import { feetSplit, footLift, kneeDrop, legAngle } from "../body/legs";
import type { FormCheck } from "./form-read";

/** Arms and feet are both closed or both open. */
export function jackCheck(points: PosePoints): FormCheck {
  const pose = readJack(points);
  if (!pose) return { ok: false, points: unseen(points, JACK_JOINTS) };
  const faults = [...WRISTS];
  if (pose.armsOut !== pose.feetApart) faults.push(...ANKLES);
  if (!pose.armsDown && !pose.armsOut) faults.push(...SHOULDERS);
  return { ok: pose.closed || pose.open, points: faults };
}

const FOOT_UP = 0.08;
const STANDING_LEG = 150;

/** A lifted foot takes its knee above the hip, and the other leg stays straight meanwhile. */
export function highKneeChecks(body: BodyPose): (FormCheck | null)[] {
  const points = body.landmarks;
  const lifts = [LEFT, RIGHT].map((side) => {
    const drop = kneeDrop(points, side);
    const ok = drop !== null && (drop < 0 || footLift(points, side) <= FOOT_UP);
    return drop === null ? null : { ok, points: [side.hip, side.knee] };
  });
  return [...lifts, standingLeg(body, LEFT, RIGHT), standingLeg(body, RIGHT, LEFT)];
}

function standingLeg(body: BodyPose, raised: BodySide, standing: BodySide): FormCheck | null {
  const drop = kneeDrop(body.landmarks, raised);
  if (drop === null || drop >= 0) return null;
  const leg = [standing.hip, standing.knee, standing.ankle] as const;
  const angle = angleOf(body.figure, ...leg);
  return angle === null ? null : { ok: angle >= STANDING_LEG, points: leg };
}

const FOOT_OFF_FLOOR = 0.14;
const SQUAT_BEND = 90;
/** Two knees that bend more alike than this do a squat. */
const ALIKE = 30;

/** One leg lunges, and both feet stay on the floor. */
export function lungeCheck(body: BodyPose): FormCheck | null {
  const points = body.landmarks;
  const lift = ANKLES.every((ankle) => inFrame(points[ankle], VISIBLE))
    ? footLift(points, LEFT)
    : 0;
  if (Math.abs(lift) > FOOT_OFF_FLOOR) {
    return { ok: false, points: [lift > 0 ? LEFT.ankle : RIGHT.ankle] };
  }
  const left = legAngle(body, LEFT);
  const right = legAngle(body, RIGHT);
  if (left === null && right === null) return null;
  // A good lunge bends both knees alike too, but with the feet apart.
  const alike = left !== null && right !== null && Math.abs(left - right) < ALIKE;
  const squat = alike && Math.min(left, right) <= SQUAT_BEND && !feetSplit(body);
  return { ok: !squat, points: KNEES };
}
