/** Everything is as it should be: a green lamp says it without words. */
const LOCKED = ["Eyes locked.", "Mouth locked.", "Hand locked.", "Face locked.", "Pose locked."];
const EVENTS = ["Looked away.", "Leaned.", "Left the pose."];

type CueKind = "locked" | "event" | "starting" | "problem";

export function cueKind(text: string): CueKind {
  if (LOCKED.includes(text)) return "locked";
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
