/**
 * Whether the server knows a key that it has refused. One that it has just given may be known to a part of it
 * a moment later, and a server that begins anew knows nobody for some seconds: nobody is put out for that.
 */
import { wait } from "../../platform/wait";
import { isRefusedKey } from "./api-error";
import { endSession, hasEnded } from "./ended-sessions";
import type { Session } from "./session";

/** Between the tries with a key that is refused: a server that has begun anew may take five seconds. */
export const REFUSED_PAUSES_MS = [500, 1500, 5000];

/** By key: all calls that it was refused to wait for one answer. */
const asked = new Map<string, Promise<boolean>>();

export function isKeyKnown(session: Session, askWho: () => Promise<unknown>): Promise<boolean> {
  const { deviceKey } = session;
  const known =
    asked.get(deviceKey) ?? untilKnown(session, askWho).finally(() => asked.delete(deviceKey));
  asked.set(deviceKey, known);
  return known;
}

async function untilKnown(session: Session, askWho: () => Promise<unknown>): Promise<boolean> {
  for (const pause of REFUSED_PAUSES_MS) {
    await wait(pause);
    // The user has left by themselves.
    if (hasEnded(session)) return false;
    const isRefused = await askWho().then(() => false, isRefusedKey);
    if (!isRefused) return true;
  }
  endSession(session, true);
  return false;
}
