import { askAgain } from "../platform/ask-again";
import { latestOnly } from "../platform/latest-only";
import { hasEnded } from "./http/ended-sessions";
import type { Session } from "./http/session";
import { untilReached } from "./server-data/until-reached";

/**
 * For what the app tells the server, or asks it, without anybody waiting: it goes on until the server has answered,
 * or the session ends. Each call takes over from the one before, which may still be trying, and is answered null.
 */
export function createErrand() {
  const leaveLast = latestOnly();
  return async <Answer>(session: Session, go: () => Promise<Answer>): Promise<Answer | null> => {
    const isLatest = leaveLast();
    return untilReached(go, () => isLatest() && !hasEnded(session));
  };
}

const GOODBYE_PAUSES_MS = [500, 1000, 2000, 4000, 8000, 8000];

/** The same once the session has ended: its key lives some seconds longer for it, if that is asked for by `needKey`. */
export const lastErrand = <Answer>(go: () => Promise<Answer>): Promise<Answer> =>
  askAgain(GOODBYE_PAUSES_MS, go);
