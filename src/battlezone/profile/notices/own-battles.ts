import type { Battle } from "../../core/clients/battles-client";

/** Which side of a fight is the user's; "" for a fight of others. */
export function ownSide({ people, fight, ...battle }: Battle): Battle["fight"]["you_side"] {
  const you = people.find(({ is_you }) => is_you);
  if (you?.user_id === battle.challenger_id) return "challenger";
  if (you?.user_id === battle.opponent_id) return "opponent";
  // Who fought may have left the room since.
  return you ? "" : fight.you_side;
}

export const isOver = ({ status, fight }: Battle): boolean =>
  status === "ended" || fight.phase === "settled";

export function hasWon(battle: Battle): boolean {
  const side = ownSide(battle);
  return side !== "" && isOver(battle) && battle.fight.winner_id === battle[`${side}_id`];
}
