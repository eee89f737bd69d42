import type { Session } from "../../services/http/session";
import { youLeftFight } from "../core/battle-copy";
import { type Battle, joinBattle, loadBattle } from "../core/clients/battles-client";

/** Whether the user stands before a fight that is on, and hasn't lost it by leaving. */
export const mayEnter = (battle: Battle): boolean =>
  battle.status !== "ended" &&
  battle.fight.phase !== "settled" &&
  !battle.you_are_inside &&
  !youLeftFight(battle);

/** Goes into a fight. One that takes nobody in any more can still be looked at. */
export async function enterBattle(session: Session, battleId: string): Promise<Battle> {
  const joined = await joinBattle(session, battleId).catch(() => null);
  if (joined) return joined;
  const battle = await loadBattle(session, battleId);
  // Who fights in it and only looks on would lose without a word.
  const mustJoin = battle.fight.you_side !== "" && mayEnter(battle);
  return mustJoin ? joinBattle(session, battleId) : battle;
}
