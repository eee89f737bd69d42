import { finite } from "../numbers";
import type { FaceRaw, FaceReading } from "./face-reading";
import { yawOf } from "./head-yaw";

/** The luma grid has so many rows and columns. */
const GRID = 32;

/** So many numbers make the 468 points of a face. */
const FACE_NUMBERS = 936;

// Numbers of points in the 468-point face model.
const LEFT_EYE = [33, 160, 158, 133, 153, 144];
const RIGHT_EYE = [362, 385, 387, 263, 373, 380];
const EYE_CORNERS = [33, 133, 362, 263];
const MOUTH_CORNERS = [61, 291];

interface Point {
  x: number;
  y: number;
}

export function measureFace(raw: FaceRaw, now: number): FaceReading {
  const { inferMs, width, height, landmarks, luma, blends } = raw;
  const picture = pictureStats(luma);
  const face = !picture.black && landmarks.length >= FACE_NUMBERS;
  return {
    now,
    inferMs,
    black: picture.black,
    face,
    leftBlink: finite(blends.eyeBlinkLeft, 0),
    rightBlink: finite(blends.eyeBlinkRight, 0),
    leftEar: face ? earOf(landmarks, LEFT_EYE) : 0,
    rightEar: face ? earOf(landmarks, RIGHT_EYE) : 0,
    eyePx: face ? eyeWidth(landmarks, width, height) : 0,
    faceLuma: face ? regionLuma(luma, landmarks) : picture.mean,
    smile: (finite(blends.mouthSmileLeft, 0) + finite(blends.mouthSmileRight, 0)) / 2,
    jaw: finite(blends.jawOpen, 0),
    mouthPx: face ? mouthWidth(landmarks, width, height) : 0,
    yaw: yawOf(raw.matrix),
  };
}

/** Each frame has a thousand cells, and `Number.isFinite` takes twice as long. */
const isWhole = (luma: number) => Math.abs(luma) < Number.POSITIVE_INFINITY;

/** Mean of a luma grid, and whether the picture is black. */
export function pictureStats(grid: number[]): { mean: number; black: boolean } {
  if (grid.length < 1) return { mean: 0, black: true };
  let sum = 0;
  let dark = 0;
  for (let cell = 0; cell < grid.length; cell += 1) {
    const luma = grid[cell];
    if (!isWhole(luma)) continue;
    sum += luma;
    if (luma < 12) dark += 1;
  }
  const mean = sum / grid.length;
  return { mean, black: dark / grid.length >= 0.92 || mean < 8 };
}

/** Mean luma behind the face's points; -1 when it cannot be told. */
export function regionLuma(grid: number[], landmarks: number[]): number {
  if (landmarks.length < 2 || grid.length < GRID * GRID) return -1;
  const box = boxOf(landmarks);
  const columns = cellsOf(box.minX, box.maxX);
  const rows = cellsOf(box.minY, box.maxY);
  let sum = 0;
  let cells = 0;
  for (let row = rows.first; row < rows.end; row += 1) {
    for (let column = columns.first; column < columns.end; column += 1) {
      const luma = grid[row * GRID + column];
      if (!isWhole(luma)) continue;
      sum += luma;
      cells += 1;
    }
  }
  return cells > 0 ? sum / cells : -1;
}

/** The grid's cells between two places in the picture; `end` is the one behind the last. */
function cellsOf(from: number, to: number): { first: number; end: number } {
  return { first: Math.max(0, Math.floor(from * GRID)), end: Math.min(GRID, Math.ceil(to * GRID)) };
}

function boxOf(landmarks: number[]) {
  const box = { minX: 1, minY: 1, maxX: 0, maxY: 0 };
  for (let at = 0; at + 1 < landmarks.length; at += 2) {
    const x = landmarks[at];
    const y = landmarks[at + 1];
    if (x < box.minX) box.minX = x;
    if (x > box.maxX) box.maxX = x;
    if (y < box.minY) box.minY = y;
    if (y > box.maxY) box.maxY = y;
  }
  return box;
}

/** An eye's height as a share of its width, from its six points; 0 when one is missing. */
export function earOf(landmarks: number[], indices: number[]): number {
  const eye = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, indices);
  const across = eye ? distance(eye[0], eye[3], 1, 1) : 0;
  if (!eye || across < 0.0001) return 0;
  return (distance(eye[1], eye[5], 1, 1) + distance(eye[2], eye[4], 1, 1)) / (2 * across);
}

/** Width of the narrower eye in pixels of a frame; 0 when it cannot be told. */
export function eyeWidth(landmarks: number[], width: number, height = width): number {
  const corners = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, EYE_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return Math.min(
    distance(corners[0], corners[1], width, height),
    distance(corners[2], corners[3], width, height),
  );
}

export function mouthWidth(landmarks: number[], width: number, height = width): number {
  const corners = pointsAt(landmarks, MOUTH_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return distance(corners[0], corners[1], width, height);
}

/** The points of these numbers; null when one is missing or broken. */
function pointsAt(landmarks: number[], indices: number[]): Point[] | null {
  const points = indices.map((index) => ({ x: landmarks[index * 2], y: landmarks[index * 2 + 1] }));
  return points.every(({ x, y }) => Number.isFinite(x) && Number.isFinite(y)) ? points : null;
}

function distance(a: Point, b: Point, width: number, height: number): number {
  const x = (a.x - b.x) * width;
  const y = (a.y - b.y) * height;
  return Math.sqrt(x * x + y * y);
}
