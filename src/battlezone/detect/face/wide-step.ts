/*
 * Judges a wide-open mouth by the jaw score and leaves it to `takeHold` to say when it was held. A
 * frame with a face issue counts as not open, whatever its scores.
 */
import { finite, twoDecimals } from "../numbers";
import { type HoldState, takeHold } from "../take-hold";
import { type FaceStep, faceIssue } from "./face-issue";
import type { FaceReading } from "./face-reading";

/** Jaw score of a wide-open mouth. */
export const WIDE_BAR = 0.62;

function mouthIssue(jaw: number, smile: number): string {
  if (jaw >= WIDE_BAR) return "";
  if (jaw >= 0.2) return "Open wider.";
  // Reached with a jaw below 0.2: a smile of 0.4 gets the hint, a smile of 0.1 none.
  return smile >= 0.35 ? "A smile is not wide." : "";
}

/** A wide-open mouth: `open` in this frame, `wide` once held. */
export function runWideStep(
  state: HoldState | null,
  reading: FaceReading,
): FaceStep<HoldState> & { wide: boolean; open: boolean } {
  const jaw = finite(reading.jaw, 0);
  const smile = finite(reading.smile, 0);
  const missing = faceIssue(reading);
  const open = !missing && jaw >= WIDE_BAR;
  const hold = takeHold(state, reading.now, open);
  return {
    state: hold.state,
    wide: hold.held,
    open,
    inFrame: !missing,
    issue: missing || mouthIssue(jaw, smile),
    detail: `jaw ${twoDecimals(jaw)} · smile ${twoDecimals(smile)}`,
  };
}
