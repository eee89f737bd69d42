import { AIMED, type AimWindow, learnYaw } from "../face/head-yaw";
import { median } from "../sample-window";

const MOST = 8;

/** Follows where the head rests: `base` is its turn in radians once enough frames agree. */
export function noteAim(
  window: AimWindow | null,
  yaw: number | null,
  face: boolean,
): { state: AimWindow; base: number | null; ready: boolean } {
  const state: AimWindow = { yaw: [...(window?.yaw ?? [])], strays: window?.strays ?? 0 };
  if (face && yaw !== null && Number.isFinite(yaw)) learnYaw(state, yaw);
  if (state.yaw.length > MOST) state.yaw.shift();
  const ready = state.yaw.length >= AIMED;
  return { state, base: ready ? median(state.yaw) : null, ready };
}
