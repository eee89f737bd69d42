import type { FrameReport } from "../../../core/clients/zone-fights-client";
import { FACE_RULES, type FaceMode, type FaceSignal } from "../../../detect/detection";

/** How long a blink or a laugh stands there: both are over in a moment. */
const SEEN_MS = 1200;
/** How often the server hears that the face is still there. */
const STEADY_MS = 800;

/** What the cue line says while the gauges tell the rest. */
export const faceEvents: readonly string[] = Object.values(FACE_RULES).map(({ seen }) => seen);

/** Turns the frames of a face game into its cue and its moves. */
export function createFaceMoves(mode: FaceMode) {
  const game = FACE_RULES[mode];
  let seenUntil = 0;
  let told = { inFrame: false, at: Number.NEGATIVE_INFINITY };

  const cueOf = (signal: FaceSignal, now: number): string => {
    const { issue, inFrame, detail } = signal;
    if (signal[game.sign]) return game.seen;
    const isLearning = issue === "" || game.learning.some((words) => issue.startsWith(words));
    if (game.learning.length > 0 && now < seenUntil && isLearning) return game.seen;
    return issue || (inFrame && detail ? game.locked : "");
  };

  return (signal: FaceSignal, now: number): { cue: string; move: FrameReport | null } => {
    const isEvent = signal[game.sign];
    const { inFrame } = signal;
    if (isEvent) seenUntil = now + SEEN_MS;
    const cue = cueOf(signal, now);
    const isDue = isEvent || inFrame !== told.inFrame || now - told.at >= STEADY_MS;
    if (!isDue) return { cue, move: null };
    if (!isEvent) told = { inFrame, at: now };
    // A blink has a field of its own.
    const shape = isEvent && game.sign !== "blink" ? game.sign : "";
    return { cue, move: { blink: signal.blink, in_frame: inFrame, shape } };
  };
}
