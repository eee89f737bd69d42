import { liftWord } from "../../core/lifts";
import { type PoseSight, tellPlayer } from "../../detect/detection";
import { poseReadyLine, type StartMoment, startLine } from "./start-call";

interface StageCue {
  text: string;
  /** Nothing is wrong. */
  isGood: boolean;
  /** It is called aloud. */
  isVoiced?: boolean;
}

interface CueFacts extends StartMoment {
  fightType: string;
  areBothHere: boolean;
  /** The user's own camera is read, and tells this. */
  sight: PoseSight | null;
}

const good = (text: string): StageCue => ({ text, isGood: true });
const bad = (text: string): StageCue => ({ text, isGood: false });

/**
 * The one line that tells where a fight stands, or what keeps it from beginning; null where the coach's
 * plate or the camera's reader speaks already.
 */
export function stageCue(facts: CueFacts): StageCue | null {
  const { phase, isFighter, toStart, isLate, areBothHere, fightType, sight } = facts;
  if (phase === "settled") return null;
  const told = sight && tellPlayer(sight, fightType);
  const trouble = told?.line ? { ...bad(told.line), isVoiced: told.voice !== "" } : null;
  // Who isn't seen loses the fight, whatever the clock says.
  if (sight && !sight.levels) return trouble;

  // Once it is late, nobody is told that it has started.
  const isCounted = phase !== "live" && !isLate;
  const line = isCounted && (startLine(toStart) ?? (isFighter ? poseReadyLine(toStart) : null));
  if (line) return told?.plate.word ? null : { ...good(line), isVoiced: true };

  if (!areBothHere) return bad("Waiting for them.");
  if (told && told.line !== "") return trouble;
  if (phase !== "live") return good("The fight has not started.");
  const word = liftWord(fightType);
  return good(`${word.charAt(0).toUpperCase()}${word.slice(1)} count.`);
}
