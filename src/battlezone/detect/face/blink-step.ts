/*
 * Turns face readings, one per call, into a blink verdict, a line for the player and a diagnostic
 * line. Usable frames first teach it how the open eyes look. After that, each frame is compared
 * with what was learned, using limits that widen with the camera's noise. The caller hands the
 * returned state into the next call, because the learned samples, the runs of shut frames and the
 * flag against double counting all live there.
 */
import { twoDecimals } from "../numbers";
import { iqr, remember } from "../sample-window";
import { closedBy, closing, type Eye, eyeOf } from "./eye-closing";
import type { FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";
import {
  fitsStillFace,
  LEARNED,
  learnedDetail,
  pictureIssue,
  readPicture,
  stillDetail,
} from "./still-face";

interface BlinkState {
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

const newEyes = (): BlinkState => ({
  t: [],
  lb: [],
  rb: [],
  le: [],
  re: [],
  lh: [],
  rh: [],
  rawT: [],
  rawL: [],
  rawR: [],
  leftRun: 0,
  rightRun: 0,
  softRun: 0,
  armed: false,
});

/**
 * One call adds one entry to all seven lists, so the length of `t` tells how many open-eye samples
 * there are.
 */
function rememberBase(eyes: BlinkState, now: number, left: Eye, right: Eye) {
  remember(
    [eyes.t, eyes.lb, eyes.rb, eyes.le, eyes.re, eyes.lh, eyes.rh],
    [now, left.score, right.score, left.ear, right.ear, left.height, right.height],
  );
}

/**
 * Both eyes have to fit, or the frame teaches nothing; a wink while learning would otherwise spoil
 * one eye's base.
 */
function learnEyes(eyes: BlinkState, now: number, left: Eye, right: Eye) {
  if (fitsStillFace(eyes.lb, left.score) && fitsStillFace(eyes.rb, right.score)) {
    rememberBase(eyes, now, left, right);
  }
}

function judgeEyes(eyes: BlinkState, now: number, leftEye: Eye, rightEye: Eye, noise: number) {
  const left = closing(leftEye, eyes.lb, eyes.le, eyes.lh);
  const right = closing(rightEye, eyes.rb, eyes.re, eyes.rh);
  // A score has to rise by the gate for two frames in a row, or by the hard gate in one. At noise
  // 0.05 the floors 0.14 and 0.26 hold; at noise 0.1 the gates are 0.22 and 0.35. The limits for
  // the eye's shape don't move with noise.
  const gate = Math.max(0.14, 2.2 * noise);
  const hardGate = Math.max(0.26, 3.5 * noise);
  eyes.leftRun = closedBy(left, gate, 0.16) ? eyes.leftRun + 1 : 0;
  eyes.rightRun = closedBy(right, gate, 0.16) ? eyes.rightRun + 1 : 0;
  const leftHit = closedBy(left, hardGate, 0.3) || eyes.leftRun >= 2;
  const rightHit = closedBy(right, hardGate, 0.3) || eyes.rightRun >= 2;

  // Half shut means that both eyes moved but neither counts as closed: a score going from 0.05 to
  // 0.15 rises by 0.10, past 0.08 but short of 0.14.
  const soft = closedBy(left, 0.08, 0.08) && closedBy(right, 0.08, 0.08) && !leftHit && !rightHit;
  eyes.softRun = soft ? eyes.softRun + 1 : 0;
  const blink = leftHit && rightHit && !eyes.armed;
  if (blink) eyes.armed = true;
  // Only a frame with both eyes open again allows the next blink and adds to the base. Eyes kept
  // shut are thus reported once, and they can't drag the base towards closed.
  if (!closedBy(left, 0.08, 0.12) && !closedBy(right, 0.08, 0.12)) {
    eyes.armed = false;
    rememberBase(eyes, now, leftEye, rightEye);
  }
  return { blink, oneEye: leftHit !== rightHit };
}

/**
 * The first reason that fits is the one shown. Noise changes the line here, but doesn't stop
 * blinks from being judged.
 */
function blinkIssue(reading: FaceReading, eyes: BlinkState, noise: number, oneEye: boolean) {
  if (eyes.t.length < LEARNED) return "Hold your eyes open. Learning this camera.";
  if (noise >= 0.1) return "Eye reading is noisy on this camera.";
  if (oneEye) return "Only one eye closed.";
  if (eyes.softRun >= 2) return "Blink is too shallow for this camera.";
  return reading.inferMs >= 150 ? "Camera is slow. A short blink can be missed." : "";
}

function blinkDetail(left: Eye, right: Eye) {
  const scores = `L ${twoDecimals(left.score)}  R ${twoDecimals(right.score)}`;
  return `${scores} · ear ${twoDecimals(left.ear)} ${twoDecimals(right.ear)}`;
}

/** `blink` is true in one frame of each blink of both eyes. The state is changed in place. */
export function runBlinkStep(
  state: BlinkState | null,
  reading: FaceReading,
): FaceStep<BlinkState> & { blink: boolean } {
  const eyes = state ?? newEyes();
  const picture = readPicture(reading, reading.eyePx, 4);
  const left = eyeOf(reading.leftBlink, reading.leftEar, picture.px);
  const right = eyeOf(reading.rightBlink, reading.rightEar, picture.px);
  // Measured before this frame's scores are added, so a blink doesn't raise the very gates it is
  // held against.
  const noise = Math.max(iqr(eyes.rawL), iqr(eyes.rawR));
  let seen = { blink: false, oneEye: false };
  if (picture.usable && eyes.t.length >= LEARNED) {
    seen = judgeEyes(eyes, reading.now, left, right, noise);
  } else {
    // A frame that can't be judged breaks the runs, so shut frames on either side of a gap don't
    // add up to two in a row. `armed` stays as it was.
    eyes.leftRun = 0;
    eyes.rightRun = 0;
    eyes.softRun = 0;
    if (picture.usable) learnEyes(eyes, reading.now, left, right);
  }
  if (picture.usable) {
    // Shut eyes go in here as well, unlike in the base, so many blinks close together also count
    // as noise.
    remember([eyes.rawT, eyes.rawL, eyes.rawR], [reading.now, left.score, right.score]);
  }

  const noted = noise >= 0.04 ? ` · noise ${twoDecimals(noise)}` : "";
  return {
    state: eyes,
    blink: seen.blink,
    inFrame: !picture.issue,
    issue:
      pictureIssue(
        picture,
        "Move closer. Eyes are too small.",
        "Ease the light. Eyes are washed out.",
      ) || blinkIssue(reading, eyes, noise, seen.oneEye),
    detail: stillDetail(
      reading,
      picture,
      blinkDetail(left, right),
      noted + learnedDetail(eyes.t.length),
    ),
  };
}
