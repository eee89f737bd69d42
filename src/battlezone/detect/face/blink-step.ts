import { rulesFrom } from "../rule-text";
import { EYE_TEXT } from "./eye-closing";
import type { FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";
import { STILL_FACE_TEXT } from "./still-face";

export interface BlinkState {
  /** The open eyes as learned: times, then left and right blink scores, aspect ratios, heights. */
  t: number[];
  lb: number[];
  rb: number[];
  le: number[];
  re: number[];
  lh: number[];
  rh: number[];
  /** Every usable sample; its spread is the camera's noise. */
  rawT: number[];
  rawL: number[];
  rawR: number[];
  /** Frames in a row in which that eye was shut, and in which both were half shut. */
  leftRun: number;
  rightRun: number;
  softRun: number;
  /** A blink was reported, and both eyes have not been seen open since. */
  armed: boolean;
}

interface BlinkRules {
  /** `blink` is true in one frame of each blink of both eyes. The state is changed in place. */
  runBlinkStep(
    state: BlinkState | null,
    reading: FaceReading,
  ): FaceStep<BlinkState> & { blink: boolean };
}

const LEARNING_TEXT = `
function newEyes() {
  return {
    t: [], lb: [], rb: [], le: [], re: [], lh: [], rh: [],
    rawT: [], rawL: [], rawR: [],
    leftRun: 0, rightRun: 0, softRun: 0, armed: false
  };
}

function rememberBase(eyes, now, left, right) {
  remember(
    [eyes.t, eyes.lb, eyes.rb, eyes.le, eyes.re, eyes.lh, eyes.rh],
    [now, left.score, right.score, left.ear, right.ear, left.height, right.height]
  );
}

function rememberRaw(eyes, now, left, right) {
  remember([eyes.rawT, eyes.rawL, eyes.rawR], [now, left.score, right.score]);
}

function learnEyes(eyes, now, left, right) {
  if (fitsStillFace(eyes.lb, left.score) && fitsStillFace(eyes.rb, right.score)) {
    rememberBase(eyes, now, left, right);
  }
}
`;

const JUDGING_TEXT = `
function judgeEyes(eyes, now, leftEye, rightEye, noise) {
  var left = closing(leftEye, eyes.lb, eyes.le, eyes.lh);
  var right = closing(rightEye, eyes.rb, eyes.re, eyes.rh);
  var gate = Math.max(0.14, 2.2 * noise);
  var hardGate = Math.max(0.26, 3.5 * noise);
  eyes.leftRun = closedBy(left, gate, 0.16) ? eyes.leftRun + 1 : 0;
  eyes.rightRun = closedBy(right, gate, 0.16) ? eyes.rightRun + 1 : 0;
  var leftHit = closedBy(left, hardGate, 0.3) || eyes.leftRun >= 2;
  var rightHit = closedBy(right, hardGate, 0.3) || eyes.rightRun >= 2;

  var soft = closedBy(left, 0.08, 0.08) && closedBy(right, 0.08, 0.08) && !leftHit && !rightHit;
  eyes.softRun = soft ? eyes.softRun + 1 : 0;
  var blink = leftHit && rightHit && !eyes.armed;
  if (blink) eyes.armed = true;
  if (!closedBy(left, 0.08, 0.12) && !closedBy(right, 0.08, 0.12)) {
    eyes.armed = false;
    rememberBase(eyes, now, leftEye, rightEye);
  }
  return { blink: blink, oneEye: leftHit !== rightHit };
}

function blinkIssue(reading, eyes, noise, oneEye) {
  if (eyes.t.length < LEARNED) return "Hold your eyes open. Learning this camera.";
  if (noise >= 0.1) return "Eye reading is noisy on this camera.";
  if (oneEye) return "Only one eye closed.";
  if (eyes.softRun >= 2) return "Blink is too shallow for this camera.";
  return reading.inferMs >= 150 ? "Camera is slow. A short blink can be missed." : "";
}

function blinkDetail(left, right) {
  return "L " + twoDecimals(left.score) + "  R " + twoDecimals(right.score) +
    " · ear " + twoDecimals(left.ear) + " " + twoDecimals(right.ear);
}
`;

export const BLINK_LIB = `${STILL_FACE_TEXT}${EYE_TEXT}${LEARNING_TEXT}${JUDGING_TEXT}
function runBlinkStep(state, reading) {
  var eyes = state || newEyes();
  var picture = readPicture(reading, reading.eyePx, 4);
  var left = eyeOf(reading.leftBlink, reading.leftEar, picture.px);
  var right = eyeOf(reading.rightBlink, reading.rightEar, picture.px);
  var noise = Math.max(iqr(eyes.rawL), iqr(eyes.rawR));
  var seen = { blink: false, oneEye: false };
  if (picture.usable && eyes.t.length >= LEARNED) {
    seen = judgeEyes(eyes, reading.now, left, right, noise);
  } else {
    eyes.leftRun = eyes.rightRun = eyes.softRun = 0;
    if (picture.usable) learnEyes(eyes, reading.now, left, right);
  }
  if (picture.usable) rememberRaw(eyes, reading.now, left, right);

  var noted = noise >= 0.04 ? " · noise " + twoDecimals(noise) : "";
  return {
    state: eyes,
    blink: seen.blink,
    inFrame: !picture.issue,
    issue: pictureIssue(
      picture,
      "Move closer. Eyes are too small.",
      "Ease the light. Eyes are washed out."
    ) || blinkIssue(reading, eyes, noise, seen.oneEye),
    detail: stillDetail(
      reading, picture, blinkDetail(left, right), noted + learnedDetail(eyes.t.length)
    )
  };
}
`;

export const { runBlinkStep } = rulesFrom<BlinkRules>(BLINK_LIB, ["runBlinkStep"]);
