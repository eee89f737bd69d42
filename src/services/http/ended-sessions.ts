import { createListeners } from "../../platform/store";
import type { Session } from "./session";

/**
 * The device keys that were signed out. They are known to the whole process: on a phone it outlives the
 * app's pages, and with them the answers that are still on their way.
 */
const ended = new Set<string>();

interface Ending extends Session {
  /** The server has put the user out, who hasn't signed out by themselves. */
  isRefused: boolean;
}

const endings = createListeners<Ending>();

/** Hears of each session once, at the moment in which it ends: whoever remembers its user forgets them. */
export const onSessionEnd = endings.subscribe;

/** From this moment nothing that the server tells of the session counts any more. */
export function endSession(session: Session, isRefused = false): void {
  // What nobody signed in for has no end.
  if (!session.deviceKey || hasEnded(session)) return;
  ended.add(session.deviceKey);
  endings.tell({ ...session, isRefused });
}

/** A server may give a device the same key again. */
export const beginSession = ({ deviceKey }: Session): void => {
  ended.delete(deviceKey);
};

export const hasEnded = ({ deviceKey }: Pick<Session, "deviceKey">): boolean =>
  ended.has(deviceKey);

/** What still needs a key, by its promise. */
const needs = new Map<Promise<void>, string>();

/**
 * Keeps a key alive for what its user has done: somebody who signs out at once, on a slow network, must
 * not lose what they have just sent or saved.
 */
export function needKey<Answer>(deviceKey: string, job: Promise<Answer>): Promise<Answer> {
  const end = () => void needs.delete(settled);
  const settled = job.then(end, end);
  needs.set(settled, deviceKey);
  return job;
}

/** For what the server has to hear as the user signs out: their key lives on until it has. */
export const onSignOut = ({ deviceKey }: Session, tell: () => Promise<unknown>): (() => void) =>
  onSessionEnd((ending) => {
    if (ending.deviceKey !== deviceKey || ending.isRefused) return;
    needKey(deviceKey, tell()).catch(() => {});
  });

/** Settles once nothing needs the key any more. */
export async function keyIsFree({ deviceKey }: Session): Promise<void> {
  const needed = () => [...needs].filter(([, key]) => key === deviceKey).map(([job]) => job);
  while (needed().length > 0) await Promise.all(needed());
}
