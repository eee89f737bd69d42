import { ONCE_ONLY } from "./coach-sentences";

/** Drops a sentence that has been heard in this run already, when it is one to be said once. */
export function coachOnce(
  heard: readonly string[],
  text: string,
): { heard: readonly string[]; say: string | null } {
  const say = text.trim();
  if (!say || heard.includes(say)) return { heard, say: null };
  return { heard: ONCE_ONLY.includes(say) ? [...heard, say] : heard, say };
}

/** The text to speak, unless it is empty or was spoken last. */
export function nextSpoken(last: string, text: string): string | null {
  const say = text.trim();
  return say && say !== last ? say : null;
}
