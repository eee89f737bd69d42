import type { CoachCall } from "../coach/coach-call";
import { coachCue } from "../coach/coach-sentences";

/** Whether the call finds fault with the form. A perfect one has none. */
export function isFault({ word, accuracy, bad }: CoachCall): boolean {
  const blames = bad.length > 0 || (word !== "" && !coachCue(word));
  return blames && (accuracy === null || accuracy < 100);
}

/** What a screen reader says of a call; "" when there is nothing to show. */
export function callLabel({ word, accuracy }: CoachCall): string {
  if (accuracy === null) return word;
  return word ? `${word} ${accuracy} percent.` : `Pose accuracy ${accuracy} percent.`;
}
