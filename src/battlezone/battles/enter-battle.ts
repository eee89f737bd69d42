import type { Session } from "../../services/http/session";
import { youLeftFight } from "../core/battle-copy";
import { type Battle, joinBattle, loadBattle } from "../core/clients/battles-client";

/** Goes into a fight. One that takes nobody in any more can still be looked at. */
export async function enterBattle(session: Session, battleId: string): Promise<Battle> {
  const joined = await joinBattle(session, battleId).catch(() => null);
  if (joined) return joined;
  const battle = await loadBattle(session, battleId);
  const { status, you_are_inside, fight } = battle;
  const isOn = status !== "ended" && fight.phase !== "settled";
  // Who fights in it and only looks on would lose without a word.
  const mustJoin = isOn && fight.you_side !== "" && !you_are_inside && !youLeftFight(battle);
  return mustJoin ? joinBattle(session, battleId) : battle;
}
