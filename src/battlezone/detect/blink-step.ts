/*
 * Finds the moment when both eyes blink, frame by frame, measured against the same eyes when open.
 * The rules are script text, joined to the still-face text and turned into a callable function
 * once, when the module loads. Each call takes the state that the last one returned: it first
 * collects open-eye samples, then judges each usable frame against them. Raw samples in the same
 * state give the noise, which sets the score gates.
 */
import type { FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";
import { rulesFrom } from "./rule-text";
import { STILL_FACE_TEXT } from "./still-face";

export interface BlinkState {
  /** The open eyes as learned: times, then left and right blink scores, aspect ratios, heights. */
  t: number[];
  /**
   * These lists are filled together with `t`: one index is one sample in all seven, so none may be
   * added to alone.
   */
  lb: number[];
  rb: number[];
  le: number[];
  re: number[];
  lh: number[];
  rh: number[];
  /** Every usable sample; its spread is the camera's noise. */
  rawT: number[];
  /**
   * Closed eyes go in here too, while the lists above take open eyes alone once learning is done.
   */
  rawL: number[];
  rawR: number[];
  /** Frames in a row in which that eye was shut, and in which both were half shut. */
  leftRun: number;
  rightRun: number;
  softRun: number;
  /** A blink was reported, and both eyes have not been seen open since. */
  armed: boolean;
}

/**
 * The type checker can't see into the script text, so a change to the result there must be made
 * here by hand.
 */
interface BlinkRules {
  /** `blink` is true in one frame of each blink of both eyes. The state is changed in place. */
  runBlinkStep(
    state: BlinkState | null,
    reading: FaceReading,
  ): FaceStep<BlinkState> & { blink: boolean };
}

/**
 * A drop is the share of its open size that an eye has lost: from 0.30 to 0.24 is 0.2. `closing`
 * takes the smaller of the drops in ratio and in height, so a ratio drop of 0.3 at full height
 * counts as 0.
 */
const EYES_TEXT = `
function newEyes() {
  return {
    t: [], lb: [], rb: [], le: [], re: [], lh: [], rh: [],
    rawT: [], rawL: [], rawR: [],
    leftRun: 0, rightRun: 0, softRun: 0, armed: false
  };
}

function rememberBase(eyes, sample) {
  remember(
    [eyes.t, eyes.lb, eyes.rb, eyes.le, eyes.re, eyes.lh, eyes.rh],
    [
      sample.now, sample.left, sample.right, sample.leftEar, sample.rightEar,
      sample.leftEar * sample.eyePx, sample.rightEar * sample.eyePx
    ]
  );
}

function rememberRaw(eyes, sample) {
  remember([eyes.rawT, eyes.rawL, eyes.rawR], [sample.now, sample.left, sample.right]);
}

function earDrop(base, value) {
  return base > 0.08 && value > 0 ? Math.max(0, (base - value) / base) : 0;
}

// How far an eye has closed since it was learned: by its blink score and by its shape. An eye also
// looks flatter when the head turns back to the camera, but then it keeps its height.
function closing(scores, score, ears, ear, heights, eyePx) {
  return {
    rise: score - percentile(scores, 0.3),
    drop: Math.min(
      earDrop(percentile(ears, 0.7), ear),
      earDrop(percentile(heights, 0.7), ear * eyePx)
    )
  };
}

function closedBy(eye, rise, drop) {
  return eye.rise >= rise || eye.drop >= drop;
}
`;

/**
 * One frame past the hard gate is a hit, and so are two in a row past the lower one. With noise
 * 0.05 the score gates stay at 0.14 and 0.26; with 0.1 they rise to 0.22 and 0.35. `armed` holds
 * back a second report until both eyes are open again. Once learning is done, open frames alone
 * renew the base, so a long blink can't become the new normal.
 */
const BLINK_TEXT = `
function learnEyes(eyes, sample) {
  if (fitsStillFace(eyes.lb, sample.left) && fitsStillFace(eyes.rb, sample.right)) {
    rememberBase(eyes, sample);
  }
}

function judgeEyes(eyes, sample, noise) {
  var left = closing(eyes.lb, sample.left, eyes.le, sample.leftEar, eyes.lh, sample.eyePx);
  var right = closing(eyes.rb, sample.right, eyes.re, sample.rightEar, eyes.rh, sample.eyePx);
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
    rememberBase(eyes, sample);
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

function blinkDetail(sample) {
  return "L " + twoDecimals(sample.left) + "  R " + twoDecimals(sample.right) +
    " · ear " + twoDecimals(sample.leftEar) + " " + twoDecimals(sample.rightEar);
}
`;

/**
 * Noise is taken before this frame's sample is added, so a frame doesn't raise its own gates. An
 * unusable picture ends the runs but leaves `armed` alone: eyes lost in mid-blink don't get the
 * same blink reported twice. Trouble with the picture is told before trouble with the eyes.
 */
export const BLINK_LIB = `${STILL_FACE_TEXT}${EYES_TEXT}${BLINK_TEXT}
function runBlinkStep(state, reading) {
  var eyes = state || newEyes();
  var picture = readPicture(reading, reading.eyePx, 4);
  var sample = {
    now: reading.now,
    left: finite(reading.leftBlink, 0),
    right: finite(reading.rightBlink, 0),
    leftEar: finite(reading.leftEar, 0),
    rightEar: finite(reading.rightEar, 0),
    eyePx: picture.px
  };
  var noise = Math.max(iqr(eyes.rawL), iqr(eyes.rawR));
  var seen = { blink: false, oneEye: false };
  if (picture.usable && eyes.t.length >= LEARNED) {
    seen = judgeEyes(eyes, sample, noise);
  } else {
    eyes.leftRun = eyes.rightRun = eyes.softRun = 0;
    if (picture.usable) learnEyes(eyes, sample);
  }
  if (picture.usable) rememberRaw(eyes, sample);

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
      reading, picture, blinkDetail(sample), noted + learnedDetail(eyes.t.length)
    )
  };
}
`;

export const { runBlinkStep } = rulesFrom<BlinkRules>(BLINK_LIB, ["runBlinkStep"]);
