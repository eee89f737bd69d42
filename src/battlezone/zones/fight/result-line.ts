import { shownName } from "../../core/people/person-name";
import type { ZoneFightResult } from "../../core/zone-fights-client";

/** What the loser did, said to them and to everybody else. */
const LOST_BY = new Map([
  ["blink", ["You blinked.", "blinked."]],
  ["laugh", ["You laughed.", "laughed."]],
  ["false_start", ["You moved early.", "moved early."]],
  ["look", ["You looked away.", "looked away."]],
  ["statue", ["You left the pose.", "left the pose."]],
  ["miss", ["You missed the pose.", "missed the pose."]],
  ["lean", ["You leaned.", "leaned."]],
  ["face", ["You left the frame.", "left the frame."]],
  ["left", ["You left the fight.", "left."]],
  ["drop", ["You dropped.", "dropped."]],
]);

/** What the winner did, in the same way. */
const WON_BY = new Map([
  ["palm", ["You drew first.", "drew first."]],
  ["call", ["You held the shape.", "held the shape."]],
  ["up", ["You put your hands up.", "put their hands up."]],
  ["wide", ["You opened wide.", "opened wide."]],
]);

export const hasWinner = ({ reason, winner_id }: ZoneFightResult) =>
  reason !== "void" && winner_id !== null;

/** "You lost. Ana won. You blinked." */
export function resultLine(result: ZoneFightResult): string {
  const { reason, you_won, you_lost } = result;
  if (!hasWinner(result)) {
    return result.stake > 0 ? "No winner. Both stakes are back." : "No winner.";
  }
  const names = [shownName(result.sender_name), shownName(result.recipient_name)];
  const [winner, loser] = result.winner_id === result.sender_id ? names : names.reverse();
  const head = you_won
    ? `You won. ${loser} lost.`
    : you_lost
      ? `You lost. ${winner} won.`
      : `${winner} won. ${loser} lost.`;

  const tail = (deeds: typeof LOST_BY, isYou: boolean, name: string) => {
    const [own, others] = deeds.get(reason) ?? [];
    return own && (isYou ? ` ${own}` : ` ${name} ${others}`);
  };
  return head + (tail(LOST_BY, you_lost, loser) ?? tail(WON_BY, you_won, winner) ?? "");
}

export function resultTitle(result: ZoneFightResult): string {
  if (result.you_lost) return "You lost";
  if (result.you_won) return "You won";
  return hasWinner(result) ? "Winner" : "No winner";
}
