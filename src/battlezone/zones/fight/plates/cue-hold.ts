import { faceEvents } from "../moves/face-moves";

/** What a game goes by and isn't only "seen". */
const EVENTS = [...faceEvents, "Leaned.", "In the pose.", "Left the pose."];

/** "locked": everything is as it should be, and a green lamp says it without words. */
type CueKind = "locked" | "event" | "starting" | "problem";

export function cueKind(text: string): CueKind {
  if (text.endsWith(" locked.")) return "locked";
  if (text.endsWith(" seen.") || EVENTS.includes(text)) return "event";
  return text.startsWith("Starting") ? "starting" : "problem";
}

/** Long enough to be read. */
const HOLD_MS = 1600;

/** For how many ms a cue still stands before the next one may take its place. */
export function cueHold(shown: { text: string; since: number }, next: string, now: number): number {
  const isNextUrgent = next === "" || ["locked", "event"].includes(cueKind(next));
  const isShownRead = shown.text === "" || ["locked", "starting"].includes(cueKind(shown.text));
  return isNextUrgent || isShownRead ? 0 : Math.max(0, shown.since + HOLD_MS - now);
}
