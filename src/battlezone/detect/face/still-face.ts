import { finite } from "../numbers";
import { median } from "../sample-window";
import { faceIssue } from "./face-issue";
import type { FaceReading } from "./face-reading";

// Blink and laugh learn how the still face looks to this camera and judge changes against that.

/** So many samples of the still face must be known. */
export const LEARNED = 6;

/** How well a feature of the face, an eye or the mouth, shows in a picture. */
interface FeaturePicture {
  /** Why there is no face to judge. */
  issue: string;
  luma: number;
  /** The feature's width in pixels. */
  px: number;
  small: boolean;
  washed: boolean;
  usable: boolean;
}

export function readPicture(
  reading: FaceReading,
  width: number,
  leastWidth: number,
): FeaturePicture {
  const issue = faceIssue(reading);
  const luma = finite(reading.faceLuma, -1);
  const px = finite(width, 0);
  const small = px < leastWidth;
  const washed = luma > 235;
  return { issue, luma, px, small, washed, usable: !issue && !small && !washed };
}

export function pictureIssue(
  picture: FeaturePicture,
  smallIssue: string,
  washedIssue: string,
): string {
  if (picture.issue) return picture.issue;
  if (picture.small) return smallIssue;
  if (picture.luma >= 0 && picture.luma < 18) return "Bring more light onto your face.";
  return picture.washed ? washedIssue : "";
}

/** The first three samples always count; a later one must not lie far above their middle. */
export function fitsStillFace(values: number[], value: number): boolean {
  return values.length < 3 || value < median(values) + 0.12;
}

export function learnedDetail(samples: number): string {
  return samples < LEARNED ? ` · ${samples}/${LEARNED}` : "";
}

export function stillDetail(
  reading: FaceReading,
  picture: FeaturePicture,
  scores: string,
  notes: string,
): string {
  const time = `${Math.round(finite(reading.inferMs, 0))}ms`;
  if (picture.issue) {
    return `luma ${picture.luma < 0 ? "—" : Math.round(picture.luma)} · ${time}`;
  }
  return `${scores} · ${Math.round(picture.px)}px · ${time}${notes}`;
}
