import { CUE_BRIGHT, CUE_DARK, CUE_FAR, CUE_HANG, CUE_SIDE, type Cue } from "../coach/cues";

/** The light of one camera frame. Luma runs 0..255. */
export interface LumaStats {
  mean: number;
  /** Share of the pixels that are all but black, 0..1. */
  nearBlack: number;
}

export type Light = "dark" | "bright" | "ok";

export const DARK_LUMA = 40;
export const BRIGHT_LUMA = 220;
const NEAR_BLACK_LUMA = 12;
export const DARK_SHARE = 0.92;

export function judgeLight(mean: number, nearBlack: number): Light {
  // Asked this way round, a reading that is no number is dark too.
  const lit = nearBlack < DARK_SHARE && mean >= DARK_LUMA;
  if (!lit) return "dark";
  return mean > BRIGHT_LUMA ? "bright" : "ok";
}

/** What the user must mend before anything can count, the worst first; null when all is well. */
export function fixCue(
  light: Light,
  distance: "ok" | "far" | "unsure",
  view: "side" | "hang" | null = null,
): Cue | null {
  if (light === "dark") return CUE_DARK;
  if (light === "bright") return CUE_BRIGHT;
  if (distance === "far") return CUE_FAR;
  if (view === "side") return CUE_SIDE;
  return view === "hang" ? CUE_HANG : null;
}

/** Light of a picture given as RGBA bytes. */
export function lumaOf(pixels: ArrayLike<number>): LumaStats {
  const count = Math.floor(pixels.length / 4);
  if (count < 1) return { mean: 0, nearBlack: 1 };
  let sum = 0;
  let dark = 0;
  for (let at = 0; at < count * 4; at += 4) {
    const luma = 0.2126 * pixels[at] + 0.7152 * pixels[at + 1] + 0.0722 * pixels[at + 2];
    sum += luma;
    if (luma < NEAR_BLACK_LUMA) dark += 1;
  }
  return { mean: sum / count, nearBlack: dark / count };
}
