import { iqr, remember } from "../sample-window";

/** The latest samples of a face: times in ms and the values of its left and right half. */
interface SpreadWindow {
  t: number[];
  l: number[];
  r: number[];
}

/** Samples that it takes to tell how steady a face is. */
const LEAST = 6;

/** Adds a sample when there is a face, and tells how widely the latest ones vary. */
export function noteSpread(
  window: SpreadWindow | null,
  t: number,
  l: number,
  r: number,
  face: boolean,
): { state: SpreadWindow; spread: number; ready: boolean } {
  const state: SpreadWindow = {
    t: [...(window?.t ?? [])],
    l: [...(window?.l ?? [])],
    r: [...(window?.r ?? [])],
  };
  if (face) remember([state.t, state.l, state.r], [t, l, r]);
  return { state, spread: Math.max(iqr(state.l), iqr(state.r)), ready: state.t.length >= LEAST };
}
