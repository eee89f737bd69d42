import { CUE_CALLS, type Cue, STEP_BACK } from "./cues";

export const GO_NOW = "Go now";

const CAMERA_NOTICES = ["Loading the pose", "Pose model is still loading.", "Camera ready"];

const CUES = Object.keys(CUE_CALLS) as Cue[];

/** Coaching sentences that are spoken once in a run. */
export const ONCE_ONLY: readonly string[] = CUES.filter(
  (cue) => CUE_CALLS[cue].kind === "movement",
);

/** What is said of the picture, in long and in short. */
const PICTURE_SENTENCES = CUES.flatMap((cue) => {
  const call = CUE_CALLS[cue];
  return call.kind === "picture" ? [cue, call.word] : [];
});

/** The word that the coach calls for a cue about the picture or the knees, else null. */
export function cueWord(cue: Cue): string | null {
  const call = CUE_CALLS[cue];
  return "word" in call ? call.word : null;
}

/** A sentence that leads through the movement. */
export function coachCue(text: string): boolean {
  return text === GO_NOW || ONCE_ONLY.includes(text);
}

/** A notice about framing, light or the camera, in its long or its short form. */
export function pictureSentence(text: string | null): boolean {
  if (!text) return false;
  return (
    text.startsWith(STEP_BACK) || CAMERA_NOTICES.includes(text) || PICTURE_SENTENCES.includes(text)
  );
}
