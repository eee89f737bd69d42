import type { ReplayCue, ReplayFight, ReplayPresence } from "../../../services/rooms/zone-replay";
import { isolated } from "../../../words/isolated";
import { compareNames } from "../../../words/name-order";

export type ReplaySeat = Pick<ReplayPresence, "userId" | "name" | "isHost" | "isSpeaker">;

/** Lines, people and accepted fights count this many seconds before their time. */
const EARLY = 0.05;
const CUES_SHOWN = 3;
const COUNTDOWN_SECONDS = 3;
const RESULT_SECONDS = 6;

/** The chat lines to show `t` seconds into a recording. */
export function cuesAt(cues: readonly ReplayCue[], t: number): ReplayCue[] {
  return cues.filter((cue) => cue.at <= t + EARLY).slice(-CUES_SHOWN);
}

/** Who is present `t` seconds into a recording: hosts, then speakers, then everybody else. */
export function peopleAt(events: readonly ReplayPresence[], t: number): ReplaySeat[] {
  const present = new Map<string, ReplaySeat>();
  for (const { at, kind, userId, name, isHost, isSpeaker } of events) {
    if (at > t + EARLY) break;
    if (kind === "leave") present.delete(userId);
    else present.set(userId, { userId, name, isHost, isSpeaker });
  }
  return [...present.values()].sort((a, b) => rank(a) - rank(b) || compareNames(a.name, b.name));
}

function rank(seat: ReplaySeat): number {
  if (seat.isHost) return 0;
  return seat.isSpeaker ? 1 : 2;
}

/** What to say of the fights `t` seconds into a recording, "" for nothing. */
export function fightAt(fights: readonly ReplayFight[], t: number): string {
  const fight = fights.filter((each) => isShown(each, t)).at(-1);
  return fight ? fightLine(fight, t) : "";
}

function isShown(fight: ReplayFight, t: number): boolean {
  const isOver = fight.endedAt !== null && t > fight.endedAt + RESULT_SECONDS;
  return fight.acceptedAt <= t + EARLY && !isOver;
}

function fightLine(fight: ReplayFight, t: number): string {
  const names = `${isolated(fight.senderName)} vs ${isolated(fight.recipientName)}`;
  if (fight.endedAt !== null && t >= fight.endedAt) {
    const hasWinner = fight.winnerName && fight.outcome !== "void";
    return hasWinner ? `${names} · ${isolated(fight.winnerName)} won` : `${names} · no winner`;
  }
  const stake = fight.stake > 0 ? ` · ${fight.stake}` : "";
  return `${names}${stake} · ${fightPhase(fight, t)}`;
}

function fightPhase({ liveAt, countdownEndsAt }: ReplayFight, t: number): string {
  // The recording does not tell the game, so each live fight bears the name of the usual one.
  if (liveAt !== null && t >= liveAt) return "blink";
  const isCountdown =
    countdownEndsAt !== null && t >= countdownEndsAt - COUNTDOWN_SECONDS && t < countdownEndsAt;
  return isCountdown ? "countdown" : "ready";
}
