/**
 * How good the camera picture is for a game, each 0..1. The slots are named after the face games;
 * `gaugeDock` tells what they show in the others.
 */
export interface GaugeLevels {
  size: number;
  steady: number;
  light: number;
}

interface FaceRead {
  face: boolean;
  /** Light on the face, 0..255; negative when not measured. */
  luma: number;
  spread: number;
  /** Enough samples have come to tell the spread. */
  ready: boolean;
}

export type BlinkRead = FaceRead & { eyePx: number };
type SmileRead = FaceRead & { mouthPx: number };

interface LookRead {
  face: boolean;
  yaw: number | null;
  /** The head's resting turn; null until learned. */
  base: number | null;
  spread: number;
  ready: boolean;
}

const BAD = 0.05;
const LEARNING = 0.45;

export function clamp(level: number): number {
  return level > 0 ? Math.min(1, level) : 0;
}

/** The level at `value` on the straight line between two marks; beyond them, the mark's own. */
export function ramp(value: number, from: number, to: number, first: number, last: number): number {
  return first + clamp((value - from) / (to - from)) * (last - first);
}

/** How still the reading of a face is. */
export function steadyLevel(spread: number, face: boolean, ready: boolean): number {
  if (!face) return BAD;
  return ready ? ramp(spread, 0.02, 0.14, 1, BAD) : LEARNING;
}

/** Levels of the blink game. */
export function targetLevels({ eyePx, spread, luma, face, ready }: BlinkRead): GaugeLevels {
  if (!face) return { size: BAD, steady: BAD, light: BAD };
  return {
    size: ramp(eyePx, 4, 20, BAD, 1),
    steady: steadyLevel(spread, face, ready),
    light: eyeLight(luma),
  };
}

/** Levels of the laugh game. */
export function smileLevels({ mouthPx, spread, luma, face, ready }: SmileRead): GaugeLevels {
  if (!face) return { size: BAD, steady: BAD, light: BAD };
  return {
    size: ramp(mouthPx, 8, 20, BAD, 1),
    steady: steadyLevel(spread, face, ready),
    light: mouthLight(luma),
  };
}

/** Levels of the look-away game. */
export function lookLevels({ face, yaw, base, spread, ready }: LookRead): GaugeLevels {
  if (!face) return { size: BAD, steady: BAD, light: BAD };
  if (yaw === null) return { size: 1, steady: BAD, light: BAD };
  const aimed = ready && base !== null;
  return {
    size: 1,
    steady: aimed ? ramp(Math.abs(yaw - base), 0.05, 0.4, 1, BAD) : LEARNING,
    light: steadyLevel(spread, face, ready),
  };
}

/** Best in the middle band, worse towards dark and bright alike. */
function eyeLight(luma: number): number {
  if (!(luma >= 0)) return 0.5;
  return luma <= 180 ? ramp(luma, 18, 50, BAD, 1) : ramp(luma, 180, 235, 1, BAD);
}

/** 0.5 in the middle band, lower when dark, higher when bright. */
function mouthLight(luma: number): number {
  if (!(luma >= 0)) return 0.5;
  if (luma <= 180) return ramp(luma, 18, 50, BAD, 0.5);
  return luma <= 235 ? ramp(luma, 180, 235, 0.5, 0.85) : ramp(luma, 235, 255, 0.85, 0.95);
}
