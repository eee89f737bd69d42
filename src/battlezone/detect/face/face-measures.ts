import { NUMBER_TEXT, rulesFrom } from "../rule-text";
import type { FaceRaw, FaceReading } from "./face-reading";
import { YAW_TEXT } from "./head-yaw";

interface FaceMeasures {
  measureFace(raw: FaceRaw, now: number): FaceReading;
  /** Mean of a luma grid, and whether the picture is black. */
  pictureStats(grid: number[]): { mean: number; black: boolean };
  /** Mean luma behind the face's points; -1 when it cannot be told. */
  regionLuma(grid: number[], landmarks: number[]): number;
  /** An eye's height as a share of its width, from its six points; 0 when one is missing. */
  earOf(landmarks: number[], points: number[]): number;
  /** Width of the narrower eye in pixels of a frame; 0 when it cannot be told. */
  eyeWidth(landmarks: number[], width: number, height?: number): number;
  mouthWidth(landmarks: number[], width: number, height?: number): number;
}

const PICTURE_TEXT = `
function pictureStats(grid) {
  if (grid.length < 1) return { mean: 0, black: true };
  var sum = 0;
  var dark = 0;
  grid.forEach(function (luma) {
    if (!isFinite(luma)) return;
    sum += luma;
    if (luma < 12) dark += 1;
  });
  var mean = sum / grid.length;
  return { mean: mean, black: dark / grid.length >= 0.92 || mean < 8 };
}

// The grid's cells between two places in the picture: the first, and the one behind the last.
function cellsOf(from, to) {
  return [Math.max(0, Math.floor(from * 32)), Math.min(32, Math.ceil(to * 32))];
}

function boxOf(landmarks) {
  var box = { minX: 1, minY: 1, maxX: 0, maxY: 0 };
  for (var at = 0; at + 1 < landmarks.length; at += 2) {
    var x = landmarks[at];
    var y = landmarks[at + 1];
    if (x < box.minX) box.minX = x;
    if (x > box.maxX) box.maxX = x;
    if (y < box.minY) box.minY = y;
    if (y > box.maxY) box.maxY = y;
  }
  return box;
}

function regionLuma(grid, landmarks) {
  if (landmarks.length < 2 || grid.length < 1024) return -1;
  var box = boxOf(landmarks);
  var columns = cellsOf(box.minX, box.maxX);
  var rows = cellsOf(box.minY, box.maxY);
  var sum = 0;
  var cells = 0;
  for (var row = rows[0]; row < rows[1]; row += 1) {
    for (var column = columns[0]; column < columns[1]; column += 1) {
      var luma = grid[row * 32 + column];
      if (!isFinite(luma)) continue;
      sum += luma;
      cells += 1;
    }
  }
  return cells > 0 ? sum / cells : -1;
}
`;

// Numbers of points in the 468-point face model.
const POINTS_TEXT = `
var FACE_NUMBERS = 936;
var LEFT_EYE = [33, 160, 158, 133, 153, 144];
var RIGHT_EYE = [362, 385, 387, 263, 373, 380];
var EYE_CORNERS = [33, 133, 362, 263];
var MOUTH_CORNERS = [61, 291];

function pointsAt(landmarks, indices) {
  var points = indices.map(function (index) {
    return { x: landmarks[index * 2], y: landmarks[index * 2 + 1] };
  });
  var whole = points.every(function (point) { return isFinite(point.x) && isFinite(point.y); });
  return whole ? points : null;
}

function distance(a, b, width, height) {
  var x = (a.x - b.x) * width;
  var y = (a.y - b.y) * (height === undefined ? width : height);
  return Math.sqrt(x * x + y * y);
}

function earOf(landmarks, indices) {
  var eye = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, indices);
  var across = eye ? distance(eye[0], eye[3], 1) : 0;
  if (across < 0.0001) return 0;
  return (distance(eye[1], eye[5], 1) + distance(eye[2], eye[4], 1)) / (2 * across);
}

function eyeWidth(landmarks, width, height) {
  var corners = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, EYE_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return Math.min(
    distance(corners[0], corners[1], width, height),
    distance(corners[2], corners[3], width, height)
  );
}

function mouthWidth(landmarks, width, height) {
  var corners = pointsAt(landmarks, MOUTH_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return distance(corners[0], corners[1], width, height);
}
`;

export const MEASURES_LIB = `${NUMBER_TEXT}${YAW_TEXT}${PICTURE_TEXT}${POINTS_TEXT}
function measureFace(raw, now) {
  var picture = pictureStats(raw.luma);
  var face = !picture.black && raw.landmarks.length >= FACE_NUMBERS;
  var score = function (name) { return finite(raw.blends[name], 0); };
  return {
    now: now,
    inferMs: raw.inferMs,
    black: picture.black,
    face: face,
    leftBlink: score("eyeBlinkLeft"),
    rightBlink: score("eyeBlinkRight"),
    leftEar: face ? earOf(raw.landmarks, LEFT_EYE) : 0,
    rightEar: face ? earOf(raw.landmarks, RIGHT_EYE) : 0,
    eyePx: face ? eyeWidth(raw.landmarks, raw.width, raw.height) : 0,
    faceLuma: face ? regionLuma(raw.luma, raw.landmarks) : picture.mean,
    smile: (score("mouthSmileLeft") + score("mouthSmileRight")) / 2,
    jaw: score("jawOpen"),
    mouthPx: face ? mouthWidth(raw.landmarks, raw.width, raw.height) : 0,
    yaw: yawOf(raw.matrix)
  };
}
`;

export const { measureFace, pictureStats, regionLuma, earOf, eyeWidth, mouthWidth } =
  rulesFrom<FaceMeasures>(MEASURES_LIB, [
    "measureFace",
    "pictureStats",
    "regionLuma",
    "earOf",
    "eyeWidth",
    "mouthWidth",
  ]);
