import { rulesFrom } from "../rule-text";
import type { FaceStep } from "./face-issue";
import type { FaceReading } from "./face-reading";
import { STILL_FACE_TEXT } from "./still-face";

export interface LaughState {
  /** The straight face as learned: times, smile and jaw scores. */
  t: number[];
  smile: number[];
  jaw: number[];
  /** Every usable sample; its spread is the camera's noise. */
  rawT: number[];
  rawS: number[];
  /** Frames in a row with a smile, and with less than a smile. */
  smileRun: number;
  softRun: number;
  /** A laugh was reported, and the face has not been calm since. */
  armed: boolean;
}

interface LaughRules {
  /** `laugh` is true in one frame of each real smile. The state is changed in place. */
  runLaughStep(
    state: LaughState | null,
    reading: FaceReading,
  ): FaceStep<LaughState> & { laugh: boolean };
}

const MOUTH_TEXT = `
function newMouth() {
  return { t: [], smile: [], jaw: [], rawT: [], rawS: [], smileRun: 0, softRun: 0, armed: false };
}

function rememberBase(mouth, sample) {
  remember([mouth.t, mouth.smile, mouth.jaw], [sample.now, sample.smile, sample.jaw]);
}

function rememberRaw(mouth, sample) {
  remember([mouth.rawT, mouth.rawS], [sample.now, sample.smile]);
}

function learnMouth(mouth, sample) {
  if (fitsStillFace(mouth.smile, sample.smile) && fitsStillFace(mouth.jaw, sample.jaw)) {
    rememberBase(mouth, sample);
  }
}

function judgeMouth(mouth, sample) {
  var noise = iqr(mouth.rawS);
  var smileRise = sample.smile - percentile(mouth.smile, 0.3);
  var jawRise = sample.jaw - percentile(mouth.jaw, 0.3);
  mouth.smileRun = smileRise >= Math.max(0.18, 2.5 * noise) ? mouth.smileRun + 1 : 0;
  var smiles = smileRise >= Math.max(0.3, 4 * noise) || mouth.smileRun >= 2;
  var jawOnly = jawRise >= 0.18 && smileRise < 0.1;

  mouth.softRun = jawOnly || (smileRise >= 0.1 && !smiles) ? mouth.softRun + 1 : 0;
  var laugh = smiles && !mouth.armed;
  if (laugh) mouth.armed = true;
  if (smileRise < 0.08 && !jawOnly) {
    mouth.armed = false;
    rememberBase(mouth, sample);
  }
  return laugh;
}

function laughIssue(mouth) {
  if (mouth.t.length < LEARNED) return "Hold a straight face. Learning this mouth.";
  return mouth.softRun >= 2 ? "Mouth moved. That is not a laugh." : "";
}
`;

export const LAUGH_LIB = `${STILL_FACE_TEXT}${MOUTH_TEXT}
function runLaughStep(state, reading) {
  var mouth = state || newMouth();
  var picture = readPicture(reading, reading.mouthPx, 8);
  var sample = {
    now: reading.now,
    smile: finite(reading.smile, 0),
    jaw: finite(reading.jaw, 0)
  };
  var laugh = false;
  if (picture.usable && mouth.t.length >= LEARNED) {
    laugh = judgeMouth(mouth, sample);
  } else {
    mouth.smileRun = mouth.softRun = 0;
    if (picture.usable) learnMouth(mouth, sample);
  }
  if (picture.usable) rememberRaw(mouth, sample);

  return {
    state: mouth,
    laugh: laugh,
    inFrame: !picture.issue,
    issue: pictureIssue(
      picture,
      "Move closer. Mouth is too small.",
      "Ease the light. The mouth is washed out."
    ) || laughIssue(mouth),
    detail: stillDetail(
      reading, picture,
      "smile " + twoDecimals(sample.smile) + " · jaw " + twoDecimals(sample.jaw),
      learnedDetail(mouth.t.length)
    )
  };
}
`;

export const { runLaughStep } = rulesFrom<LaughRules>(LAUGH_LIB, ["runLaughStep"]);
