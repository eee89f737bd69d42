import type { Battle } from "../../core/clients/battles-client";

interface Plate {
  name: string;
  count: number;
  /** It is the user's own. */
  you: boolean;
}

export interface ScorePlates {
  left: Plate;
  right: Plate;
}

/**
 * Who stands where on the score board. Who fights stands left, with the reps that the phone has
 * counted: the server's come later.
 */
export function scorePlates(battle: Battle, ownCount: number): ScorePlates {
  const { challenger_name, opponent_name, fight } = battle;
  const challenger = { name: challenger_name, count: fight.challenger_count, you: false };
  const opponent = { name: opponent_name, count: fight.opponent_count, you: false };
  const you = { name: "You", count: ownCount, you: true };
  if (fight.you_side === "challenger") return { left: you, right: opponent };
  if (fight.you_side === "opponent") return { left: you, right: challenger };
  return { left: challenger, right: opponent };
}
