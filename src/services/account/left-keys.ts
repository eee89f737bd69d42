/**
 * The keys by which the server still knows this phone, though nobody uses them any more. Each stays in the
 * store until the server has dropped it, and no longer: without a network that is some other day.
 */

import { askAgain } from "../../platform/ask-again";
import { createQueue } from "../../platform/queue";
import { waitAtMost } from "../../platform/wait";
import { isRefusedKey } from "../http/api-error";
import { beginSession, hasEnded, keyIsFree } from "../http/ended-sessions";
import { readJson } from "../http/json-record";
import { REFUSED_PAUSES_MS } from "../http/known-key";
import { listOf, recordReader, text } from "../http/record-reader";
import type { Session } from "../http/session";
import { untilReached } from "../server-data/until-reached";
import { presentServer } from "../shared-store/earlier-store";
import { OWN_KEYS } from "../shared-store/own-keys";
import { readText, writeText } from "../shared-store/texts";
import { revokeDeviceKey } from "./account-client";

const changes = createQueue();
const calls = createQueue();

const readList = listOf(recordReader({ apiBaseUrl: text, deviceKey: text }));

const readLeftKeys = async (): Promise<Session[]> =>
  readList(readJson(await readText(OWN_KEYS.leftKeys))).map((session) => ({
    ...session,
    apiBaseUrl: presentServer(session.apiBaseUrl),
  }));

const changeLeftKeys = (change: (left: Session[]) => Session[]): Promise<void> =>
  changes(async () => {
    const before = await readLeftKeys();
    const left = change(before);
    if (left.length === before.length) return;
    await writeText(OWN_KEYS.leftKeys, left.length > 0 ? JSON.stringify(left) : "");
  });

const forgetLeftKey = ({ deviceKey }: Session) =>
  changeLeftKeys((left) => left.filter((other) => other.deviceKey !== deviceKey));

/** Has the server drop a key that nobody uses any more: at once, or as soon as that works. */
export async function leaveKey(session: Session): Promise<void> {
  await changeLeftKeys((left) => [...left, session]).catch(() => {});
  await dropAtServer(session).catch(() => {});
}

/** Tells the server of the keys that it couldn't be told of before the app ended. */
export async function tellLeftKeys(): Promise<void> {
  const left = await readLeftKeys().catch(() => []);
  await Promise.allSettled(left.map(dropAtServer));
}

/** How long what is still to be told may keep the key of a session that has ended. */
const GOODBYE_MS = 20_000;

async function dropAtServer(session: Session): Promise<void> {
  await waitAtMost(GOODBYE_MS, keyIsFree(session));
  const drop = async () => {
    // Whoever is in by now may have been given the same key.
    if (hasEnded(session) || (await isKeyLeft(session))) await revokeDeviceKey(session);
  };
  // Between the tries others have their turn.
  const dropPatiently = () =>
    askAgain(
      REFUSED_PAUSES_MS,
      () => calls(drop),
      (failure) => !isRefusedKey(failure),
    );
  await untilReached(dropPatiently, () => true).catch((failure: unknown) => {
    // The server doesn't know it any more.
    if (!isRefusedKey(failure)) throw failure;
  });
  await forgetLeftKey(session);
}

/** Whether the user of the key has signed out, and the server may not know. */
export const isKeyLeft = async ({ deviceKey }: Session): Promise<boolean> =>
  (await readLeftKeys()).some((left) => left.deviceKey === deviceKey);

/**
 * Fetches a key for somebody who signs in. The server may give an old one once more: so none is being
 * dropped meanwhile, and this one never again.
 */
export const takeKey = (fetchSession: () => Promise<Session>): Promise<Session> =>
  calls(async () => {
    const session = await fetchSession();
    beginSession(session);
    await forgetLeftKey(session);
    return session;
  });
