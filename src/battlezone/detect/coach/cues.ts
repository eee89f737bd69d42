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
