import { coachOnce, nextSpoken } from "../coach/coach-voice";

/** Gives what to say aloud for the coach's word of each frame: nothing that was just said. */
export function createCoachLines() {
  let last = "";
  let heard: readonly string[] = [];
  return (speak: string): string | null => {
    const once = coachOnce(heard, speak);
    const line = once.say && nextSpoken(last, once.say);
    if (!line) return null;
    last = line;
    heard = once.heard;
    return line;
  };
}
