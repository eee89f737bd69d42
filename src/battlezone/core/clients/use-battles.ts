import type { Session } from "../../../services/http/session";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { listBattles } from "./battles-client";

/** Fights begin and end by themselves: a page of them asks so often, in milliseconds. */
export const FIGHTS_PAUSE_MS = 15_000;

/** The public fights: all who list them go by one answer. */
export const useBattles = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "battles"],
    ask: () => listBattles(session),
    failed: "Could not load battles",
  });
