import { coachOnce, nextSpoken } from "../coach/coach-voice";

/**
 * Gives what to say aloud for the coach's word of each frame: nothing that was just said. Null for the
 * frames in which the coach is silent: what is still wrong after them is said anew.
 */
export function createCoachLines() {
  let last = "";
  let heard: readonly string[] = [];
  return (speak: string | null): string | null => {
    if (speak === null) {
      last = "";
      return null;
    }
    const once = coachOnce(heard, speak);
    const line = once.say && nextSpoken(last, once.say);
    if (!line) return null;
    last = line;
    heard = once.heard;
    return line;
  };
}
