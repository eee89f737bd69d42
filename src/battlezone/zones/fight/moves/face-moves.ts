import type { FrameReport } from "../../../core/zone-fights-client";
import type { FaceMode, FaceSignal } from "../../../detect/detection";

interface FaceGame {
  /** Of the verdict that decides the game. */
  verdict: "blink" | "laugh" | "away" | "wide";
  /** How the server calls it; "" for the blink, which has a field of its own. */
  shape: string;
  seen: string;
  locked: string;
  /** What the face reader says all the time while it learns; it doesn't take `seen` away at once. */
  learning: readonly string[];
}

const GAMES: Record<FaceMode, FaceGame> = {
  blink: {
    verdict: "blink",
    shape: "",
    seen: "Blink seen.",
    locked: "Eyes locked.",
    learning: ["Camera is slow", "Eye reading is noisy", "Bring more light", "Hold your eyes open"],
  },
  laugh: {
    verdict: "laugh",
    shape: "laugh",
    seen: "Laugh seen.",
    locked: "Mouth locked.",
    learning: ["Hold a straight face", "Bring more light", "Mouth moved"],
  },
  // These two are judged anew in every frame, and nothing needs to be held.
  look: {
    verdict: "away",
    shape: "away",
    seen: "Looked away.",
    locked: "Face locked.",
    learning: [],
  },
  wide: {
    verdict: "wide",
    shape: "wide",
    seen: "Wide open seen.",
    locked: "Mouth locked.",
    learning: [],
  },
};

/** How long a blink or a laugh stands there: both are over in a moment. */
const SEEN_MS = 1200;
/** How often the server hears that the face is still there. */
const STEADY_MS = 800;

/** What the cue line says while the gauges tell the rest. */
export const faceEvents: readonly string[] = Object.values(GAMES).map(({ seen }) => seen);

/** Turns the frames of a face game into its cue and its moves. */
export function createFaceMoves(mode: FaceMode) {
  const game = GAMES[mode];
  let seenUntil = 0;
  let told = { inFrame: false, at: Number.NEGATIVE_INFINITY };

  const cueOf = (signal: FaceSignal, now: number): string => {
    const { issue, inFrame, detail } = signal;
    if (signal[game.verdict]) return game.seen;
    const isLearning = issue === "" || game.learning.some((words) => issue.startsWith(words));
    if (game.learning.length > 0 && now < seenUntil && isLearning) return game.seen;
    return issue || (inFrame && detail ? game.locked : "");
  };

  return (signal: FaceSignal, now: number): { cue: string; move: FrameReport | null } => {
    const isEvent = signal[game.verdict];
    const { inFrame } = signal;
    if (isEvent) seenUntil = now + SEEN_MS;
    const cue = cueOf(signal, now);
    const isDue = isEvent || inFrame !== told.inFrame || Math.abs(now - told.at) >= STEADY_MS;
    if (!isDue) return { cue, move: null };
    if (!isEvent) told = { inFrame, at: now };
    const shape = isEvent ? game.shape : "";
    return { cue, move: { blink: signal.blink, in_frame: inFrame, shape } };
  };
}
