import { createQueue } from "../../platform/queue";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";

const turnsOf = keptByAccount(() => createQueue());

/**
 * Joins and leaves of one zone take turns, whichever screen asks for them: a leave that was sent on the
 * way out must not arrive after the next join.
 */
export const inZoneTurn = <T>(
  session: Session,
  zoneId: string,
  job: () => Promise<T>,
): Promise<T> => turnsOf(session, zoneId)(job);
