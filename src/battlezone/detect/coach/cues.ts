// Screens and the coach's voice tell these sentences apart by their exact wording.

export const CUE_DARK = "Add light.";
export const CUE_BRIGHT = "Move out of the bright light.";
export const CUE_FAR = "come closer to the camera.";
export const CUE_SIDE = "Turn to the side.";
export const CUE_HANG = "Step back until the head, hands, and hips are in frame.";

export const CUE_HOLD_STILL = "Stand still. Hold this.";
/** Every lift that settles says so, not only the squat. */
export const CUE_SQUAT = "Perfect.";

export const CUE_STEP_BACK = "Step back until your head and both feet are in the picture.";
export const CUE_KNEES_APART = "Move your knees apart.";

export const CUE_LUNGE_BACK = "Step back until both legs are in the picture.";
export const CUE_LUNGE_STEP = "Step one foot forward, then bend.";
export const CUE_LUNGE_BEND = "Bend the front knee.";
export const CUE_LUNGE_NO_SQUAT = "Step one foot forward. A squat does not count.";

export const CUE_KNEE_DOWN = "Put that knee down.";
export const CUE_KNEE_UP = "Face the camera. Lift one knee above your hip, then put it down.";

export const COME_CLOSER = "Come closer";
export const STEP_BACK = "Step back";

/** What the coach makes of a cue, on the plate over the picture and aloud. */
type CueCall =
  /** Something has to be mended first: it is called in short words. */
  | { kind: "picture" | "form"; word: string }
  /** Leads through the movement: it is called as it is, and aloud only once in a run. */
  | { kind: "movement" }
  /** Stands in the line below the picture alone. */
  | { kind: "line" };

/** Keeps the sentences in the type: a judge can give no cue that isn't here. */
const callsOf = <Sentence extends string>(calls: Readonly<Record<Sentence, CueCall>>) => calls;

export const CUE_CALLS = callsOf({
  [CUE_DARK]: { kind: "picture", word: "More light" },
  [CUE_BRIGHT]: { kind: "picture", word: "Too bright" },
  [CUE_FAR]: { kind: "picture", word: COME_CLOSER },
  [CUE_SIDE]: { kind: "picture", word: "Turn sideways" },
  [CUE_HANG]: { kind: "picture", word: STEP_BACK },
  [CUE_STEP_BACK]: { kind: "picture", word: STEP_BACK },
  [CUE_LUNGE_BACK]: { kind: "picture", word: STEP_BACK },
  [CUE_KNEES_APART]: { kind: "form", word: "Knees apart" },
  [CUE_HOLD_STILL]: { kind: "movement" },
  [CUE_SQUAT]: { kind: "movement" },
  [CUE_KNEE_DOWN]: { kind: "movement" },
  [CUE_KNEE_UP]: { kind: "movement" },
  [CUE_LUNGE_NO_SQUAT]: { kind: "movement" },
  [CUE_LUNGE_STEP]: { kind: "movement" },
  [CUE_LUNGE_BEND]: { kind: "line" },
});

export type Cue = keyof typeof CUE_CALLS;
