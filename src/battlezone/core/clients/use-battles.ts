import type { Session } from "../../../services/http/session";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { listBattles } from "./battles-client";

/** The public fights: all who list them go by one answer. */
export const useBattles = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "battles"],
    ask: () => listBattles(session),
    failed: "Could not load battles",
  });
