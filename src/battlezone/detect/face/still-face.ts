import { WINDOW_TEXT } from "../sample-window";
import { FACE_TEXT } from "./face-issue";

/** Blink and laugh learn how the still face looks to this camera and judge changes against that. */
export const STILL_FACE_TEXT = `${FACE_TEXT}${WINDOW_TEXT}
var LEARNED = 6;

// Whether a feature, so many pixels wide, can be judged in this light.
function readPicture(reading, width, leastWidth) {
  var issue = faceIssue(reading);
  var luma = finite(reading.faceLuma, -1);
  var px = finite(width, 0);
  var small = px < leastWidth;
  var washed = luma > 235;
  return {
    issue: issue, luma: luma, px: px, small: small, washed: washed,
    usable: !issue && !small && !washed
  };
}

function pictureIssue(picture, smallIssue, washedIssue) {
  if (picture.issue) return picture.issue;
  if (picture.small) return smallIssue;
  if (picture.luma >= 0 && picture.luma < 18) return "Bring more light onto your face.";
  return picture.washed ? washedIssue : "";
}

// The first three samples always count; a later one must not lie far above their middle.
function fitsStillFace(values, value) {
  return values.length < 3 || value < median(values) + 0.12;
}

function learnedDetail(samples) {
  return samples < LEARNED ? " · " + samples + "/" + LEARNED : "";
}

function stillDetail(reading, picture, scores, notes) {
  var time = Math.round(finite(reading.inferMs, 0)) + "ms";
  if (picture.issue) {
    return "luma " + (picture.luma < 0 ? "—" : Math.round(picture.luma)) + " · " + time;
  }
  return scores + " · " + Math.round(picture.px) + "px · " + time + notes;
}
`;
