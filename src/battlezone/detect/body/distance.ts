import type { BodyMaskStats } from "../camera/mask-stats";
import { bodySpan } from "./geometry";
import {
  ANKLES,
  allSeen,
  BODY_POINTS,
  type BodySide,
  HIPS,
  JACK_JOINTS,
  KNEES,
  LEFT,
  type PosePoints,
  PULL_UP_JOINTS,
  RIGHT,
  seen,
} from "./landmarks";

/** A body that covers this much of the picture is near, whichever joints are hidden. */
const NEAR_COVER = 0.12;
const FAR_SPAN = 0.2;

export function judgeDistance(
  points: PosePoints,
  mask: BodyMaskStats | null,
  fightType = "squat",
): "ok" | "far" | "unsure" {
  if (jointsReady(fightType, points)) return "ok";
  if (mask && mask.coverage >= NEAR_COVER) return "unsure";
  return bodySpan(points) < FAR_SPAN ? "far" : "unsure";
}

/** Whether the joints that the lift is judged by are seen. */
function jointsReady(fightType: string, points: PosePoints): boolean {
  if (points.length < BODY_POINTS) return false;
  const oneSide = (...joints: (keyof BodySide)[]) =>
    [LEFT, RIGHT].some((side) => joints.every((joint) => seen(points, side[joint])));
  switch (fightType) {
    case "jack":
      return allSeen(points, JACK_JOINTS);
    case "high_knees":
      return oneSide("hip", "knee");
    case "lunge":
      return allSeen(points, [...HIPS, ...KNEES, ...ANKLES]);
    case "push_ups":
      return oneSide("shoulder", "elbow", "wrist", "hip", "ankle");
    case "sit_up":
      return oneSide("shoulder", "hip", "knee");
    case "pull_ups":
      return allSeen(points, PULL_UP_JOINTS);
    default:
      return oneSide("hip", "knee", "ankle");
  }
}
