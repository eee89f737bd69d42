import type { BodyMaskStats } from "../camera/mask-stats";
import { rulesOf } from "../lift-rules";
import { bodySpan } from "./geometry";
import { BODY_POINTS, type PosePoints } from "./landmarks";

/** A body that covers this much of the picture is near, whichever joints are hidden. */
const NEAR_COVER = 0.12;
const FAR_SPAN = 0.2;

export function judgeDistance(
  points: PosePoints,
  mask: BodyMaskStats | null,
  fightType = "squat",
): "ok" | "far" | "unsure" {
  if (points.length >= BODY_POINTS && rulesOf(fightType).isShown(points)) return "ok";
  if (mask && mask.coverage >= NEAR_COVER) return "unsure";
  return bodySpan(points) < FAR_SPAN ? "far" : "unsure";
}
