import { fightLabel, liftWord } from "../../../core/lifts";
import { coachCue, modelFailure, type PoseSight } from "../../../detect/detection";
import type { PracticeSession } from "../practice-client";
import { practicePictureLine } from "../practice-rules";

/** The line under the reps; null where the coach's plate or the camera's reader says it already. */
export function liftCue({ phase, rep_count, fight_type }: PracticeSession, sight: PoseSight) {
  if (phase === "ended") {
    return { text: `${rep_count} ${liftWord(fight_type)} saved.`, isGood: true };
  }
  if (modelFailure(sight)) return null;
  const picture = practicePictureLine(sight.cue);
  if (picture) return { text: picture, isGood: false, isVoiced: true };
  if (sight.call.word || coachCue(sight.cue)) return null;
  if (sight.cue) return { text: sight.cue, isGood: false };
  return { text: `${fightLabel(fight_type)} count while you move.`, isGood: true };
}

/** "New record" once the best before is beaten. */
export function bestReps(count: number, record: number): string {
  if (record > 0 && count > record) return "New record";
  return `Best ${Math.max(count, record) || "—"}`;
}
