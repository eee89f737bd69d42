import { liftWord } from "../../core/lifts";
import {
  coachCue,
  liftGauge,
  modelFailure,
  type PoseSight,
  pictureSentence,
} from "../../detect/detection";
import { poseReadyLine, type StartMoment, startLine } from "./start-call";

export interface StageCue {
  text: string;
  /** Nothing is wrong. */
  isGood: boolean;
  /** It is called aloud. */
  isVoiced?: boolean;
}

interface CueFacts extends StartMoment {
  fightType: string;
  areBothHere: boolean;
  /** What the user's own camera tells. */
  sight: PoseSight;
}

const good = (text: string): StageCue => ({ text, isGood: true });
const bad = (text: string): StageCue => ({ text, isGood: false });

/** The one line that tells where a fight stands, or what keeps it from beginning. */
export function stageCue(facts: CueFacts): StageCue {
  const { phase, isFighter, toStart, isLate, areBothHere, fightType, sight } = facts;
  if (phase === "settled") return good("");
  const isWatched = isFighter && (phase === "check" || phase === "live");
  // Without a camera the fight is lost, whatever the clock says.
  if (isWatched && sight.isBlind) return bad(sight.cue);

  // Once it is late, whoever fights has to know why.
  const isCounted = phase !== "live" && !(isFighter && phase === "check" && isLate);
  const line = isCounted && (startLine(toStart) ?? (isFighter ? poseReadyLine(toStart) : null));
  if (line) return { ...good(line), isVoiced: true };

  if (!areBothHere) return bad("Waiting for them.");
  if (sight.cue) return bad(sight.cue);
  if (phase !== "live") return good("The fight has not started.");
  const word = liftWord(fightType);
  return good(`${word.charAt(0).toUpperCase()}${word.slice(1)} count.`);
}

/** Whether the coach's plate, the lamp or the camera's reader tells it already. */
export function isToldElsewhere({ text }: StageCue, facts: CueFacts): boolean {
  const { phase, isLate, fightType, sight } = facts;
  if (sight.isBlind) return modelFailure(sight) !== "";
  // Who keeps the fight from beginning loses it without a word.
  if (phase === "check" && isLate) return false;
  // The lamp has no words, and who stands badly in the fight loses it too.
  const hasLamp = liftGauge(fightType) && sight.levels !== null;
  if (hasLamp && pictureSentence(text)) return phase !== "live";
  // Beside a lamp the coach's plate is silent about the picture.
  const { word } = sight.call;
  return (word !== "" && !(hasLamp && pictureSentence(word))) || coachCue(text);
}
