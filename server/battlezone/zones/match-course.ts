/*
 * Runs a match from countdown through ready to live and on to its verdict. Nothing ticks:
 * proceedMatch works out from the match's own times what is due next, lets it happen at its own
 * moment, and starts over until nothing is due or a verdict stands. Ready presses and camera moves
 * come in through pressReady and show, which change the same match and so change what is due.
 */
import { MINUTE, SECOND } from "../../clock";
import { createDice } from "../../dice";
import { GAMES } from "./games";
import type { Fighter, Match, Move, Verdict } from "./match";
import { closeRound, lose, openRound, takeMove } from "./match-moves";
import { scriptFor } from "./match-script";

const COUNTDOWN = 5 * SECOND;
const TO_PRESS_READY = 20 * SECOND;
const TO_POSE = 8 * SECOND;
const FACE_AWAY = 3 * SECOND;
/** A fight that nobody decides. */
const LONGEST = 3 * MINUTE;

interface Step {
  at: number;
  happen: (at: number) => void;
}

export function beginMatch(match: Match, at: number): void {
  match.phase = "countdown";
  match.countdownEndsAt = at + COUNTDOWN;
}

/** Brings a match to where it stands by now, and gives its verdict once there is one. */
export function proceedMatch(match: Match, now: number): Verdict | null {
  while (!match.verdict) {
    // The steps are listed afresh each time because one step may change the phase or the times.
    // Each must alter what made it due, or the loop would repeat it. On equal times the sort keeps
    // the listed order.
    const [next] = stepsOf(match).sort((one, other) => one.at - other.at);
    if (!next || next.at > now) break;
    next.happen(next.at);
  }
  return match.verdict;
}

/** Everything that the clock will do, as it looks now. */
function stepsOf(match: Match): Step[] {
  const { phase, fighters, countdownEndsAt, readyEndsAt } = match;
  if (phase === "countdown" && countdownEndsAt !== null) {
    return [
      {
        at: countdownEndsAt,
        happen: (at) => {
          match.phase = "ready";
          match.readyEndsAt = at + TO_PRESS_READY;
        },
      },
    ];
  }
  // With the countdown over at 5 s, scripted fighters press at 6 s, and the match is off if
  // somebody is still not ready at 25 s.
  if (phase === "ready" && readyEndsAt !== null) {
    const pressing = fighters.filter(({ isScripted, isReady }) => isScripted && !isReady);
    return [
      { at: readyEndsAt, happen: (at) => endWithout(match, DROPPED, at) },
      ...pressing.map((fighter) => ({
        at: readyEndsAt - TO_PRESS_READY + SECOND,
        happen: (at: number) => pressReady(match, fighter, at),
      })),
    ];
  }
  return phase === "live" ? liveSteps(match) : [];
}

function liveSteps(match: Match): Step[] {
  const { fighters, liveAt, poseBy, closesAt, script } = match;
  const steps: Step[] = [
    { at: (liveAt ?? 0) + LONGEST, happen: (at) => endWithout(match, "void", at) },
  ];
  for (const fighter of fighters) {
    if (fighter.outSince === null) continue;
    steps.push({
      at: fighter.outSince + FACE_AWAY,
      happen: (at) => lose(match, fighter, "face", at),
    });
  }
  if (poseBy !== null) steps.push({ at: poseBy, happen: (at) => checkPoses(match, at) });
  if (closesAt !== null) {
    steps.push({
      at: closesAt,
      happen: (at) => {
        closeRound(match, at);
        planMoves(match);
      },
    });
  }
  const [planned] = script;
  if (planned) {
    steps.push({
      at: planned.at,
      happen: (at) => {
        // Taken off first, because show may plan the script anew, and a later shift would drop a
        // new move.
        script.shift();
        const fighter = fighters.find(({ id }) => id === planned.by);
        if (fighter) show(match, fighter, planned.move, at);
      },
    });
  }
  return steps;
}

/** The match is off, and nobody hears of a result. */
export const DROPPED = "dropped";

function endWithout(match: Match, reason: string, at: number): void {
  match.verdict ??= { at, winner: null, reason };
}

export function pressReady(match: Match, fighter: Fighter, at: number): void {
  if (match.phase !== "ready") return;
  fighter.isReady = true;
  if (match.fighters.every(({ isReady }) => isReady)) goLive(match, at);
}

function goLive(match: Match, at: number): void {
  const { game, id } = match;
  const dice = createDice(id);
  match.phase = "live";
  match.liveAt = at;
  const { hasGo, calls = [] } = GAMES[game] ?? {};
  if (hasGo) match.goAt = at + dice(3 * SECOND, 6 * SECOND);
  match.calledShape = calls[dice(0, calls.length - 1)] ?? "";
  // Live at 10 s with a go at 14 s, the pose is due by 22 s.
  if (game === "statue" && match.goAt !== null) match.poseBy = match.goAt + TO_POSE;
  if (game === "rps") openRound(match, at);
  // Planning comes last, as the script is built from goAt, calledShape and the revealAt that
  // openRound sets.
  planMoves(match);
}

/**
 * Replaces the whole script. It must be sorted, as only its first entry becomes a step.
 */
function planMoves(match: Match): void {
  const scripted = match.fighters.filter(({ isScripted }) => isScripted);
  match.script = scripted
    .flatMap(({ id }) => scriptFor(match, id))
    .sort((one, other) => one.at - other.at);
}

/** What a fighter's camera has shown; a round that it ends is followed by the next one. */
export function show(match: Match, fighter: Fighter, move: Move, at: number): void {
  const round = match.revealAt;
  takeMove(match, fighter, move, at);
  // A round that ends without deciding the match sets a new revealAt, and the scripted throws were
  // planned for the old one.
  if (match.revealAt !== round) planMoves(match);
}

function checkPoses(match: Match, at: number): void {
  // Cleared so that this step isn't due again when both have posed and the match goes on.
  match.poseBy = null;
  const missing = match.fighters.filter(({ isPosed }) => !isPosed);
  if (missing.length === 2) endWithout(match, "void", at);
  else if (missing[0]) lose(match, missing[0], "miss", at);
}
