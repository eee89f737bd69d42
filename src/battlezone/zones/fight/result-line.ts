/*
 * Puts the end of a fight into words from the viewer's side. `resultLine` settles whether anybody
 * won, then names both sides, then adds the ending that `ENDINGS` holds for the reason.
 * `resultTitle` is the short form, and looks at the viewer's own flags first.
 */
import { isolated } from "../../../words/isolated";
import type { ZoneFightResult } from "../../core/clients/zone-fights-client";
import { shownName } from "../../core/people/person-name";
import { type Ending, ZONE_GAMES } from "../../core/zone-game-table";
import { ALL_ZONE_GAMES } from "../../core/zone-games";

/** What can end a fight, by the reason that the server gives. */
const ENDINGS = new Map<string, Ending>([
  ["false_start", { by: "loser", own: "You moved early.", others: "moved early." }],
  ["face", { by: "loser", own: "You left the frame.", others: "left the frame." }],
  ["left", { by: "loser", own: "You left the fight.", others: "left." }],
  ["drop", { by: "loser", own: "You dropped.", others: "dropped." }],
  ...ALL_ZONE_GAMES.flatMap((game) => Object.entries(ZONE_GAMES[game].endings)),
]);

/**
 * A void fight has no winner, whatever `winner_id` says.
 */
export const hasWinner = ({ reason, winner_id }: ZoneFightResult) =>
  reason !== "void" && winner_id !== null;

/** "You lost. Ana won. You blinked." */
export function resultLine(result: ZoneFightResult): string {
  const { reason, you_won, you_lost } = result;
  if (!hasWinner(result)) {
    return result.stake > 0 ? "No winner. Both stakes are back." : "No winner.";
  }
  const names = [result.sender_name, result.recipient_name].map((name) =>
    isolated(shownName(name)),
  );
  // Puts the winner first. An id that isn't the sender's counts as the recipient's.
  const [winner, loser] = result.winner_id === result.sender_id ? names : names.reverse();
  const head = you_won
    ? `You won. ${loser} lost.`
    : you_lost
      ? `You lost. ${winner} won.`
      : `${winner} won. ${loser} lost.`;

  const ending = ENDINGS.get(reason);
  if (!ending) return head;
  // `by` says whose act ended the fight, and picks flag and name from that same side. If Ana loses
  // by a blink, she reads "You blinked." and Ben reads "Ana blinked."
  const [isYou, name] = ending.by === "loser" ? [you_lost, loser] : [you_won, winner];
  return `${head} ${isYou ? ending.own : `${name} ${ending.others}`}`;
}

export function resultTitle(result: ZoneFightResult): string {
  if (result.you_lost) return "You lost";
  if (result.you_won) return "You won";
  return hasWinner(result) ? "Winner" : "No winner";
}
