import { SECOND } from "../../clock";
import { createDice } from "../../dice";
import { GAMES } from "./games";
import type { Match, Move } from "./match";

const THROWS = ["rock", "paper", "scissors"];

/**
 * What a fighter does who acts by themselves: they hold out 6 to 12 seconds, and are slow enough where
 * the first one wins.
 */
export function scriptFor(match: Match, by: string): Match["script"] {
  const { id, game, liveAt, goAt, revealAt, calledShape } = match;
  const dice = createDice(`${id} ${by} ${revealAt ?? ""}`);
  const show = (at: number, shape: string): Match["script"][number] => {
    const move: Move = { blink: game === "blink", inFrame: true, shape };
    return { at, by, move };
  };
  if (game === "rps") {
    return [show((revealAt ?? 0) + SECOND / 2, THROWS[dice(0, THROWS.length - 1)] ?? "")];
  }
  const sign = GAMES[game]?.sign;
  if (goAt === null) return [show((liveAt ?? 0) + dice(6 * SECOND, 12 * SECOND), sign ?? "")];
  const reaction = goAt + dice(3 * SECOND, 5 * SECOND);
  if (game !== "statue") return [show(reaction, sign ?? calledShape)];
  return [show(reaction, calledShape), show(reaction + dice(9 * SECOND, 15 * SECOND), "out")];
}
