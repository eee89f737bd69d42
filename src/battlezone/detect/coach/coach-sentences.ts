import {
  CUE_BRIGHT,
  CUE_DARK,
  CUE_FAR,
  CUE_HOLD_STILL,
  CUE_KNEE_DOWN,
  CUE_KNEE_UP,
  CUE_KNEES_APART,
  CUE_LUNGE_NO_SQUAT,
  CUE_LUNGE_STEP,
  CUE_SIDE,
  CUE_SQUAT,
} from "./cues";

export const GO_NOW = "Go now";
export const COME_CLOSER = "Come closer";
export const STEP_BACK = "Step back";

/** The short words for cues about the picture. */
const PICTURE_WORDS = new Map([
  [CUE_FAR, COME_CLOSER],
  [CUE_DARK, "More light"],
  [CUE_BRIGHT, "Too bright"],
  [CUE_SIDE, "Turn sideways"],
]);

const CAMERA_NOTICES = ["Loading the pose", "Pose model is still loading.", "Camera ready"];

/** Coaching sentences that are spoken once in a run. */
export const ONCE_ONLY = [
  CUE_HOLD_STILL,
  CUE_SQUAT,
  CUE_KNEE_DOWN,
  CUE_KNEE_UP,
  CUE_LUNGE_NO_SQUAT,
  CUE_LUNGE_STEP,
];

/** The word that the coach calls for a cue about the picture or the knees, else null. */
export function cueWord(cue: string): string | null {
  if (cue === CUE_KNEES_APART) return "Knees apart";
  return cue.startsWith(STEP_BACK) ? STEP_BACK : (PICTURE_WORDS.get(cue) ?? null);
}

/** A sentence that leads through the movement. */
export function coachCue(text: string): boolean {
  return text === GO_NOW || ONCE_ONLY.includes(text);
}

/** A notice about framing, light or the camera, in its long or its short form. */
export function pictureSentence(text: string | null): boolean {
  if (!text) return false;
  if (text.startsWith(STEP_BACK) || CAMERA_NOTICES.includes(text)) return true;
  return [...PICTURE_WORDS].some((pair) => pair.includes(text));
}
