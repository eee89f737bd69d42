import { createListeners } from "../../platform/store";
import type { Session } from "./session";

/**
 * The device keys that were signed out. They are known to the whole process: on a phone it outlives the
 * app's pages, and with them the answers that are still on their way.
 */
const ended = new Set<string>();

const endings = createListeners<Session>();

/** Hears of each session once, at the moment in which it ends: whoever remembers its user forgets them. */
export const onSessionEnd = endings.subscribe;

/** From this moment nothing that the server tells of the session counts any more. */
export function endSession(session: Session): void {
  // What nobody signed in for has no end.
  if (!session.deviceKey || hasEnded(session)) return;
  ended.add(session.deviceKey);
  endings.tell(session);
}

/** A server may give a device the same key again. */
export const beginSession = ({ deviceKey }: Session): void => {
  ended.delete(deviceKey);
};

export const hasEnded = ({ deviceKey }: Pick<Session, "deviceKey">): boolean =>
  ended.has(deviceKey);
