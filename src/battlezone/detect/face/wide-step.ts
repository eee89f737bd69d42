import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";
import { FACE_TEXT, type FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";

/** Jaw score of a wide-open mouth. */
export const WIDE_BAR = 0.62;

interface WideRules {
  /** A wide-open mouth: `open` in this frame, `wide` once held. */
  runWideStep(
    state: HoldState | null,
    reading: FaceReading,
  ): FaceStep<HoldState> & { wide: boolean; open: boolean };
}

export const WIDE_LIB = `${FACE_TEXT}${HOLD_TEXT}
function wideIssue(open, jaw, smile) {
  if (open) return "";
  if (jaw >= 0.2) return "Open wider.";
  return smile >= 0.35 ? "A smile is not wide." : "";
}

function runWideStep(state, reading) {
  var jaw = finite(reading.jaw, 0);
  var smile = finite(reading.smile, 0);
  var missing = faceIssue(reading);
  var open = !missing && jaw >= ${WIDE_BAR};
  var hold = takeHold(state, reading.now, open);
  return {
    state: hold.state,
    wide: hold.held,
    open: open,
    inFrame: !missing,
    issue: missing || wideIssue(open, jaw, smile),
    detail: "jaw " + twoDecimals(jaw) + " · smile " + twoDecimals(smile)
  };
}
`;

export const { runWideStep } = rulesFrom<WideRules>(WIDE_LIB, ["runWideStep"]);
