/*
 * Builds synthetic detector frames of a face for a given look. The moves list steps that differ
 * from the resting look, and faceFrame turns one look into landmarks, blend scores, a head matrix
 * and brightness. The caller's noise function is drawn from for each value in turn, so a seeded
 * one repeats the same frames only if the order of calls stays the same.
 */
import type { FaceRaw } from "../face/face-reading";
import type { Move } from "./movement";

/** What a face does; each 0..1, but the turn in radians. */
export interface FaceLook {
  leftShut: number;
  rightShut: number;
  smile: number;
  jaw: number;
  turn: number;
  /** 1 while the face is outside the picture. */
  gone: number;
  /**
   * Multiplied by 250 for the luma: the resting 0.5 gives about 125, 0.01 about 2.5.
   */
  light: number;
}

export const RESTING_FACE: FaceLook = {
  leftShut: 0,
  rightShut: 0,
  smile: 0,
  jaw: 0,
  turn: 0,
  gone: 0,
  light: 0.5,
};

const shut = { leftShut: 1, rightShut: 1 };
const smile = { smile: 0.8 };

/**
 * Fields that a step leaves out are those of the resting face, so a step with only a length is a
 * rest.
 */
export const FACE_MOVES = {
  still: [{ ms: 2000 }],
  blink: [{ ms: 200, ...shut }, { ms: 600 }],
  sleep: [{ ms: 2000, ...shut }, { ms: 600 }],
  wink: [{ ms: 400, leftShut: 1 }, { ms: 600 }],
  smile: [{ ms: 900, ...smile }, { ms: 900 }],
  laugh: [0.7, 0.3, 0.8, 0.2, 0.6].map((jaw) => ({ ms: 180, ...smile, jaw })),
  talk: [0.3, 0.05, 0.4, 0, 0.25, 0.35, 0.1].map((jaw) => ({ ms: 150, jaw })),
  gape: [{ ms: 900, jaw: 0.85 }, { ms: 600 }],
  glance: [{ ms: 1000, turn: 0.25 }, { ms: 600 }],
  flinch: [{ ms: 250, turn: 0.7 }, { ms: 600 }],
  lookAway: [{ ms: 1000, turn: -0.7 }, { ms: 600 }],
  leave: [{ ms: 1000, gone: 1 }, { ms: 1500 }],
  dark: [{ ms: 1000, light: 0.01 }, { ms: 1500 }],
} satisfies Record<string, Move<FaceLook>[]>;

/** Where the points of the resting face lie; those that no rule reads fill an oval. */
const POINTS = Array.from({ length: 468 }, (_, index) => {
  // The square root spreads the points evenly over the oval; without it they would crowd at its
  // middle.
  const radius = Math.sqrt((index + 0.5) / 468);
  const angle = index * 2.4;
  return { x: 0.16 * radius * Math.cos(angle), y: 0.18 * radius * Math.sin(angle) };
});

/**
 * Each eye lists a corner, two upper points, the other corner, then two lower points. landmarksOf
 * places them by this order.
 */
const EYES = [
  { x: -0.07, points: [33, 160, 158, 133, 153, 144] },
  { x: 0.07, points: [362, 385, 387, 263, 373, 380] },
];

/** The frame that the camera detector would report of this face. */
export function faceFrame(look: FaceLook, noise: () => number): FaceRaw {
  // A look eased between two steps has fractions here, so the face vanishes half-way.
  const seen = look.gone < 0.5;
  // 0 scores about 0.05 and 1 about 0.9, before noise; the clamp keeps the sum within 0..1.
  const score = (value: number) => Math.min(1, Math.max(0, 0.05 + value * 0.85 + noise() * 0.02));
  return {
    width: 480,
    height: 640,
    inferMs: 20 + Math.abs(noise()) * 5,
    landmarks: seen ? landmarksOf(look, noise) : [],
    luma: new Array(1024).fill(look.light * 250 + noise()),
    blends: seen
      ? {
          eyeBlinkLeft: score(look.leftShut),
          eyeBlinkRight: score(look.rightShut),
          mouthSmileLeft: score(look.smile),
          mouthSmileRight: score(look.smile),
          jawOpen: score(look.jaw),
        }
      : {},
    matrix: seen ? matrixOf(look.turn + noise() * 0.01) : null,
  };
}

function landmarksOf(look: FaceLook, noise: () => number): number[] {
  // A copy, since POINTS is shared by all frames and entries are replaced below.
  const points = [...POINTS];
  points[61] = { x: -0.05, y: 0.1 };
  points[291] = { x: 0.05, y: 0.1 };
  EYES.forEach((eye, at) => {
    // A shut eye keeps 15% of its opening: 0.009 becomes 0.00135.
    const height = 0.009 * (1 - 0.85 * (at === 0 ? look.leftShut : look.rightShut));
    [-0.03, -0.01, 0.01, 0.03, 0.01, -0.01].forEach((x, corner) => {
      const y = corner === 0 || corner === 3 ? 0 : corner < 3 ? -height : height;
      points[eye.points[corner]] = { x: eye.x + x, y: y - 0.05 };
    });
  });
  // A turned head looks narrower and moves sideways: at 0.7 the widths shrink to about 0.76 and
  // the middle goes to about 0.564.
  const narrowed = Math.cos(look.turn);
  const middle = 0.5 + 0.1 * Math.sin(look.turn);
  return points.flatMap(({ x, y }) => [
    middle + x * narrowed + noise() * 0.0005,
    0.45 + y + noise() * 0.0005,
  ]);
}

/**
 * Read column by column, a rotation by `turn` about the vertical axis, without any shift.
 */
function matrixOf(turn: number): number[] {
  const sine = Math.sin(turn);
  const cosine = Math.cos(turn);
  return [cosine, 0, -sine, 0, 0, 1, 0, 0, sine, 0, cosine, 0, 0, 0, 0, 1];
}
