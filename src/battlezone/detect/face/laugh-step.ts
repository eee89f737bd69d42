import { finite, twoDecimals } from "../numbers";
import { iqr, percentile, remember } from "../sample-window";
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

interface LaughState {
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

interface MouthSample {
  now: number;
  smile: number;
  jaw: number;
}

function newMouth(): LaughState {
  return { t: [], smile: [], jaw: [], rawT: [], rawS: [], smileRun: 0, softRun: 0, armed: false };
}

function rememberBase(mouth: LaughState, { now, smile, jaw }: MouthSample) {
  remember([mouth.t, mouth.smile, mouth.jaw], [now, smile, jaw]);
}

function learnMouth(mouth: LaughState, sample: MouthSample) {
  if (fitsStillFace(mouth.smile, sample.smile) && fitsStillFace(mouth.jaw, sample.jaw)) {
    rememberBase(mouth, sample);
  }
}

/** Whether a laugh begins with this sample. */
function judgeMouth(mouth: LaughState, sample: MouthSample): boolean {
  const noise = iqr(mouth.rawS);
  const smileRise = sample.smile - percentile(mouth.smile, 0.3);
  const jawRise = sample.jaw - percentile(mouth.jaw, 0.3);
  mouth.smileRun = smileRise >= Math.max(0.18, 2.5 * noise) ? mouth.smileRun + 1 : 0;
  const smiles = smileRise >= Math.max(0.3, 4 * noise) || mouth.smileRun >= 2;
  const jawOnly = jawRise >= 0.18 && smileRise < 0.1;

  mouth.softRun = jawOnly || (smileRise >= 0.1 && !smiles) ? mouth.softRun + 1 : 0;
  const laugh = smiles && !mouth.armed;
  if (laugh) mouth.armed = true;
  if (smileRise < 0.08 && !jawOnly) {
    mouth.armed = false;
    rememberBase(mouth, sample);
  }
  return laugh;
}

function laughIssue(mouth: LaughState) {
  if (mouth.t.length < LEARNED) return "Hold a straight face. Learning this mouth.";
  return mouth.softRun >= 2 ? "Mouth moved. That is not a laugh." : "";
}

/** `laugh` is true in one frame of each real smile. The state is changed in place. */
export function runLaughStep(
  state: LaughState | null,
  reading: FaceReading,
): FaceStep<LaughState> & { laugh: boolean } {
  const mouth = state ?? newMouth();
  const picture = readPicture(reading, reading.mouthPx, 8);
  const smile = finite(reading.smile, 0);
  const jaw = finite(reading.jaw, 0);
  const sample = { now: reading.now, smile, jaw };
  let laugh = false;
  if (picture.usable && mouth.t.length >= LEARNED) {
    laugh = judgeMouth(mouth, sample);
  } else {
    mouth.smileRun = 0;
    mouth.softRun = 0;
    if (picture.usable) learnMouth(mouth, sample);
  }
  if (picture.usable) remember([mouth.rawT, mouth.rawS], [reading.now, smile]);

  return {
    state: mouth,
    laugh,
    inFrame: !picture.issue,
    issue:
      pictureIssue(
        picture,
        "Move closer. Mouth is too small.",
        "Ease the light. The mouth is washed out.",
      ) || laughIssue(mouth),
    detail: stillDetail(
      reading,
      picture,
      `smile ${twoDecimals(smile)} · jaw ${twoDecimals(jaw)}`,
      learnedDetail(mouth.t.length),
    ),
  };
}
