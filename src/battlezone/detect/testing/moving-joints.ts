/*
 * Builds the upper-body joints a detector would report for a given look, in shares of the picture
 * with y downwards. The moves change single fields of the resting look, and jointsFrame turns a
 * look into noisy points.
 */
import type { Joint } from "../gestures/joint";
import type { Move } from "./movement";

/** What an upper body does, each 0..1; `lean` runs from -1 to 1. */
export interface JointsLook {
  leftRaised: number;
  rightRaised: number;
  lean: number;
  /** 1 while the body is outside the picture. */
  gone: number;
}

export const RESTING_JOINTS: JointsLook = { leftRaised: 0, rightRaised: 0, lean: 0, gone: 0 };

const raised = { leftRaised: 1, rightRaised: 1 };

export const JOINTS_MOVES = {
  still: [{ ms: 2000 }],
  handsUp: [{ ms: 900, ...raised }, { ms: 600 }],
  wave: [{ ms: 900, rightRaised: 1 }, { ms: 600 }],
  stretch: [{ ms: 250, ...raised }, { ms: 600 }],
  lean: [{ ms: 900, lean: 1 }, { ms: 600 }],
  leanBack: [{ ms: 900, lean: -1 }, { ms: 600 }],
  sway: [{ ms: 900, lean: 0.4 }, { ms: 600 }],
  leave: [{ ms: 1000, gone: 1 }, { ms: 600 }],
} satisfies Record<string, Move<JointsLook>[]>;

/** The joints that the camera detector would report of this body. */
export function jointsFrame(look: JointsLook, noise: () => number) {
  // A body that is gone keeps its places and only drops to a visibility of 0.1.
  const joint = (x: number, y: number): Joint => ({
    x: x + noise() * 0.003,
    y: y + noise() * 0.003,
    visibility: look.gone < 0.5 ? 0.95 : 0.1,
  });
  // At lean 1 shoulders and wrists move by 0.14 and the nose by 0.182, while the hips stay.
  const shift = look.lean * 0.14;
  // A hanging wrist is at 0.75, a raised one at 0.15, above the nose at 0.3.
  const wrist = (x: number, up: number) => joint(x + shift, 0.75 - up * 0.6);
  return {
    nose: joint(0.5 + shift * 1.3, 0.3),
    leftWrist: wrist(0.68, look.leftRaised),
    rightWrist: wrist(0.32, look.rightRaised),
    leftShoulder: joint(0.6 + shift, 0.45),
    rightShoulder: joint(0.4 + shift, 0.45),
    leftHip: joint(0.57, 0.85),
    rightHip: joint(0.43, 0.85),
  };
}
