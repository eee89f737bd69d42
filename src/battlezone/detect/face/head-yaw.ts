import { median } from "../sample-window";

/** Turns of the head that may show where it rests, in radians. */
export interface AimWindow {
  yaw: number[];
  /** Turns in a row that did not fit. */
  strays: number;
}

/** So many turns that fit each other show where the head rests. */
export const AIMED = 4;

/** The head's turn to the side in radians, from the face's 4 by 4 matrix. */
export function yawOf(matrix: number[] | null): number | null {
  if (!matrix || matrix.length < 11) return null;
  // The sine and cosine may both come negated. A face that can be seen is turned by less than a
  // right angle, so the cosine tells; without this a still head could jump by a full turn.
  const sign = matrix[10] < 0 ? -1 : 1;
  const yaw = Math.atan2(sign * matrix[8], sign * matrix[10]);
  return Number.isFinite(yaw) ? yaw : null;
}

/** Adds a turn that fits those learned so far. The window is changed in place. */
export function learnYaw(aim: AimWindow, yaw: number): void {
  const fits = aim.yaw.length < 1 || Math.abs(yaw - median(aim.yaw)) <= 0.15;
  if (fits) aim.yaw.push(yaw);
  aim.strays = fits ? 0 : aim.strays + 1;
  // The first turn may itself have been the stray: the player was still turning to the camera.
  if (aim.yaw.length < AIMED && aim.strays >= AIMED) {
    aim.yaw = [yaw];
    aim.strays = 0;
  }
}
