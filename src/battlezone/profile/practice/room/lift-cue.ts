import { fightLabel, liftWord } from "../../../core/lifts";
import { type PoseSight, tellPlayer } from "../../../detect/detection";
import type { PracticeSession } from "../practice-client";
import { practicePictureLine } from "../practice-rules";

/** The line under the reps; null where the coach's plate or the camera's reader says it already. */
export function liftCue({ phase, rep_count, fight_type }: PracticeSession, sight: PoseSight) {
  if (phase === "ended") {
    return { text: `${rep_count} ${liftWord(fight_type)} saved.`, isGood: true };
  }
  const { line, voice } = tellPlayer(sight, fight_type);
  if (line === null) return null;
  if (line) {
    return { text: practicePictureLine(line) || line, isGood: false, isVoiced: voice !== "" };
  }
  return { text: `${fightLabel(fight_type)} count while you move.`, isGood: true };
}

/** "New record" once the best before is beaten. */
export function bestReps(count: number, toBeat: number): string {
  if (toBeat > 0 && count > toBeat) return "New record";
  return `Best ${Math.max(count, toBeat) || "—"}`;
}
