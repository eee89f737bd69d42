import type { BodyPose } from "./body-pose";
import { angleOf, sideways, smaller } from "./geometry";
import {
  ANKLES,
  allSeen,
  HIPS,
  inFrame,
  isPlaced,
  LEFT,
  type PosePoints,
  RIGHT,
  VISIBLE,
} from "./landmarks";
import { kneeDrop } from "./legs";

type Angles = [left: number | null, right: number | null];

/** A smaller knee angle is a bend, a larger one stands; in degrees. */
export const BENT = 100;
/** Knees whose angles lie this far apart do not bend alike. */
const UNLIKE = 30;
/** A knee at least this far below its hip, in the picture, is not raised. */
const KNEE_HANGS = 0.04;
const LEVEL_FEET = 0.06;
/** How far one foot may stand before the other, in metres. */
const LEVEL_FEET_DEPTH = 0.25;

/** How the legs of one frame are bent. */
interface SquatBend {
  /** The sharper knee angle; null when no leg is seen whole. */
  knee: number | null;
  /** The sharper knee as the picture alone and as the body space alone tell it. */
  views: Angles;
  /** One knee is raised, or one leg bends while the other is straight. */
  uneven: boolean;
  /** Both knees bend alike over level feet. */
  even: boolean;
}

export function squatBend({ landmarks, figure, world }: BodyPose): SquatBend {
  const picture = kneeAngles(landmarks, figure);
  const space = kneeAngles(landmarks, world);
  const legs: Angles = [smaller(picture[0], space[0]), smaller(picture[1], space[1])];
  return {
    knee: smaller(...legs),
    views: [smaller(...picture), smaller(...space)],
    uneven: oneKneeRaised(landmarks) || oneLegStraight(picture) || oneLegStraight(space),
    even: levelFeet(landmarks, world) && bentAlike(legs),
  };
}

/** The angles that one list gives for those legs that the picture shows whole. */
function kneeAngles(points: PosePoints, list: PosePoints): Angles {
  const [left, right] = [LEFT, RIGHT].map(({ hip, knee, ankle }) =>
    allSeen(points, [hip, knee, ankle]) ? angleOf(list, hip, knee, ankle) : null,
  );
  return [left, right];
}

/**
 * Both knees rise to the hips in a deep squat, one a little before the other; when a leg is lifted,
 * the other knee hangs well below.
 */
function oneKneeRaised(points: PosePoints): boolean {
  const drops = [LEFT, RIGHT].map((side) => kneeDrop(points, side) ?? KNEE_HANGS);
  return Math.min(...drops) < 0 && Math.max(...drops) >= KNEE_HANGS;
}

function oneLegStraight([left, right]: Angles): boolean {
  if (left === null || right === null) return false;
  return Math.abs(left - right) >= UNLIKE && Math.max(left, right) > BENT;
}

function bentAlike([left, right]: Angles): boolean {
  if (left === null || right === null) return false;
  return Math.abs(left - right) < UNLIKE && Math.max(left, right) <= BENT;
}

function levelFeet(points: PosePoints, world: PosePoints): boolean {
  const [left, right] = ANKLES.map((ankle) => points[ankle]);
  if (!inFrame(left, VISIBLE) || !inFrame(right, VISIBLE)) return false;
  // Seen from the side, the nearer foot stands lower in the picture.
  if (!sideways(points) && Math.abs(left.y - right.y) > LEVEL_FEET) return false;
  return !footAhead(world);
}

/** One foot stands before the other, whichever way the body is turned to the camera. */
function footAhead(world: PosePoints): boolean {
  const hips = between(world, HIPS);
  const feet = between(world, ANKLES);
  if (!hips || !feet) return false;
  const ahead = Math.abs(feet.x * hips.z - feet.z * hips.x);
  return ahead > LEVEL_FEET_DEPTH * Math.hypot(hips.x, hips.z);
}

/** The way over the floor from the right point of a pair to the left one. */
function between(world: PosePoints, pair: number[]): { x: number; z: number } | null {
  const [left, right] = pair.map((index) => world[index]);
  if (!isPlaced(left) || !isPlaced(right)) return null;
  return { x: left.x - right.x, z: left.z - right.z };
}
