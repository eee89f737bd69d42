/*
 * Judges what cameras show and writes the outcome into the match. takeMove notes an absent face
 * and a taken pose, then either collects a throw for the current round or asks decide whether the
 * move wins or loses at once. Wins and losses alike end in win, which keeps the first verdict.
 */
import { SECOND } from "../../clock";
import { GAMES } from "./games";
import type { Fighter, Match, Move } from "./match";

const POINTS_TO_WIN = 2;
const BEATS: Record<string, string> = { rock: "scissors", paper: "rock", scissors: "paper" };
const ROUND = { reveal: 4 * SECOND, open: 2 * SECOND };

export function win(match: Match, winner: Fighter, reason: string, at: number): void {
  match.verdict ??= { at, winner: winner.id, reason };
}

export function lose(match: Match, loser: Fighter, reason: string, at: number): void {
  win(match, rivalOf(match, loser), reason, at);
}

/**
 * Compares by identity, so it needs the match's own fighter object, not a copy.
 */
const rivalOf = ({ fighters: [one, other] }: Match, fighter: Fighter): Fighter =>
  fighter === one ? other : one;

/** Takes what a fighter's camera has shown. What comes too late changes nothing. */
export function takeMove(match: Match, fighter: Fighter, move: Move, at: number): void {
  if (match.phase !== "live" || match.verdict) return;
  if (GAMES[match.game]?.watchesFace) {
    // Keeps the first moment of absence, so further reports don't put off the loss.
    fighter.outSince = move.inFrame ? null : (fighter.outSince ?? at);
  }
  if (match.game === "rps") {
    takeThrow(match, fighter, move.shape, at);
    return;
  }
  if (move.shape && move.shape === match.calledShape) fighter.isPosed = true;
  const decision = decide(match, move, at);
  if (decision?.hasWon) win(match, fighter, decision.reason, at);
  else if (decision) lose(match, fighter, decision.reason, at);
}

/** What a move means for who made it; null when the match goes on. */
function decide({ game, goAt, calledShape }: Match, move: Move, at: number) {
  const { shape } = move;
  const won = (reason: string) => ({ hasWon: true, reason });
  const lost = (reason: string) => ({ hasWon: false, reason });

  const { sign = null, hasGo } = GAMES[game] ?? {};
  // A blink is no shape, so the empty sign reads the blink flag instead.
  const isSign = sign === "" ? move.blink : shape === sign;
  if (!hasGo) return isSign ? lost(game) : null;
  // Where a sign is set, other shapes are ignored; where it is null, any shape before goAt is a
  // false start, even the called one.
  if (!shape || (sign && !isSign)) return null;
  if (goAt !== null && at < goAt) return lost("false_start");
  if (sign) return won(sign);
  if (game === "statue") return shape === "out" ? lost("statue") : null;
  return shape === calledShape ? won("call") : null;
}

function takeThrow(match: Match, fighter: Fighter, shape: string, at: number): void {
  const { revealAt, fighters } = match;
  if (revealAt === null || at < revealAt || fighter.throw !== null) return;
  fighter.throw = shape;
  if (fighters.every((entry) => entry.throw !== null)) closeRound(match, at);
}

export function openRound(match: Match, at: number): void {
  // Opened at 10 s, a round takes throws from 14 s and closes at 16 s, or sooner once both have
  // thrown.
  match.revealAt = at + ROUND.reveal;
  match.closesAt = match.revealAt + ROUND.open;
  for (const fighter of match.fighters) fighter.throw = null;
}

/** An empty throw loses to any shape. */
export function closeRound(match: Match, at: number): void {
  const [one, other] = match.fighters;
  const beats = (mine: Fighter, theirs: Fighter) =>
    Boolean(mine.throw && (!theirs.throw || BEATS[mine.throw] === theirs.throw));
  // Paper against rock: BEATS gives rock for paper, so paper gets the point. Equal throws, or none
  // on either side, give no point and a new round opens.
  const winner = beats(one, other) ? one : beats(other, one) ? other : null;
  if (winner) winner.points += 1;
  if (winner?.points === POINTS_TO_WIN) win(match, winner, "rps", at);
  else openRound(match, at);
}
