import type { Session } from "../../services/http/session";
import { type Battle, loadBattle } from "../core/clients/battles-client";
import { createLiveRecord, type LiveRecord } from "../core/live/live-record";

/** A fight that is open. Whoever opened it holds it, and all who show it read the same record. */
export type LiveFight = LiveRecord<Battle>;

export const liveFight = (session: Session, battle: Battle): LiveFight =>
  createLiveRecord(battle, () => loadBattle(session, battle.id));
