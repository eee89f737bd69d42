import { bodySpan } from "../body/geometry";
import {
  BODY_POINTS,
  FRAME_EDGE,
  LEFT,
  NOSE,
  NOSE_VISIBLE,
  type PosePoints,
  RIGHT,
  VISIBLE,
  visibilityOf,
} from "../body/landmarks";
import { BRIGHT_LUMA, DARK_LUMA, DARK_SHARE, type LumaStats } from "../camera/light";
import { rulesOf } from "../lift-rules";
import { clamp, type GaugeLevels, ramp } from "./gauge-levels";

/** What the gauges of a body game read from one frame. */
interface LiftPicture {
  luma: LumaStats | null;
  pose: { landmarks: PosePoints } | null;
  fightType: string;
}

/** Whether the lift is played with gauges. */
export function liftGauge(fightType: string): boolean {
  return rulesOf(fightType).hasGauges;
}

/** Levels of a body game: `size` is the distance, `steady` the light, `light` the body in frame. */
export function liftLevels({ luma, pose, fightType }: LiftPicture): GaugeLevels {
  const points = pose?.landmarks ?? [];
  return {
    size: distanceLevel(points),
    steady: luma ? lightLevel(luma) : 0.08,
    light: points.length < BODY_POINTS ? 0.05 : rulesOf(fightType).frameLevel(points),
  };
}

/** 0.5 at the right distance, lower when far, higher when too close. */
function distanceLevel(points: PosePoints): number {
  const size = bodySpan(points);
  if (size === 0) return 0.08;
  if (size >= 0.45 && cutOff(points)) return 0.88;
  return size <= 0.2 ? ramp(size, 0, 0.2, 0.05, 0.15) : ramp(size, 0.2, 0.35, 0.15, 0.5);
}

/** The head or a foot lies beyond the top or the bottom of the picture. */
function cutOff(points: PosePoints): boolean {
  const beyond = (index: number, leastVisibility: number) => {
    const point = points[index];
    if (!point || visibilityOf(point) < leastVisibility) return false;
    return point.y < FRAME_EDGE || point.y > 1 - FRAME_EDGE;
  };
  return beyond(NOSE, NOSE_VISIBLE) || beyond(LEFT.ankle, VISIBLE) || beyond(RIGHT.ankle, VISIBLE);
}

/** 0.5 in good light, lower when dark, higher when bright. */
function lightLevel({ mean, nearBlack }: LumaStats): number {
  if (nearBlack >= DARK_SHARE || mean < 8) return 0.05;
  if (mean <= BRIGHT_LUMA) return ramp(mean, 0, DARK_LUMA, 0.05, 0.5);
  return clamp(0.5 + ((mean - BRIGHT_LUMA) / 35) * 0.45);
}
