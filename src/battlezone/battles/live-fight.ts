import type { Session } from "../../services/http/session";
import { type Battle, loadBattle } from "../core/clients/battles-client";
import { createLiveRecord, type LiveRecord } from "../core/live/live-record";

/** A fight that is open. Whoever opened it holds it, and all who show it read the same record. */
export type LiveFight = LiveRecord<Battle>;

export function liveFight(session: Session, battle: Battle): LiveFight {
  // Who has just been let in stood outside before, and a read may still say so.
  const outside = { you_are_inside: false, you_are_host: false, you_are_speaker: false };
  const live = createLiveRecord({ ...battle, ...outside }, () => loadBattle(session, battle.id));
  live.show(battle);
  return live;
}
