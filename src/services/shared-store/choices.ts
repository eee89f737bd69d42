import { askAgain } from "../../platform/ask-again";
import { createQueue } from "../../platform/queue";
import { tellSettings } from "../configuration/user-config-refresh";
import { isRefusedKey } from "../http/api-error";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { tellPicks } from "../writing/persona-picks";
import { choicesOf, choose, leftChoices } from "./known-choices";
import type { SharedKey } from "./shared-keys";

/** The server keeps settings and lists in a record each, whose calls take turns. */
const RECORDS = [tellSettings, tellPicks].map((tell) => ({ tell, inTurn: createQueue() }));

const settleEach = (settle: (tell: typeof tellSettings) => Promise<void>) =>
  Promise.allSettled(RECORDS.map(({ tell, inTurn }) => inTurn(() => settle(tell))));

/** Stores a choice at once, and has the server told. Fails when it can't be stored. */
export async function keepChoice(session: Session, key: SharedKey, text: string): Promise<void> {
  await choose(session, key, text);
  void settleChoices(session);
}

/**
 * Tells the server of every choice that it hasn't heard of. Ends when all were told or have failed. After
 * the end of a session it tries again for as long as the server knows the key: to be called at once then,
 * and awaited before the key is revoked.
 */
export async function settleChoices(session: Session): Promise<void> {
  if (!session.apiBaseUrl || !session.deviceKey) return;
  if (hasEnded(session)) return tellLeft(session);
  await settleEach(async (tell) => {
    const choices = await choicesOf(session);
    if (choices) await tell(session, choices);
  });
}

const GOODBYE_PAUSES_MS = [500, 1000, 2000, 4000, 8000, 8000];

async function tellLeft(session: Session): Promise<void> {
  const choices = await leftChoices(session);
  if (!choices) return;
  // The same user may be in again by then: what they choose now is told afterwards.
  await settleEach((tell) =>
    askAgain(GOODBYE_PAUSES_MS, () => tell(session, choices), isRefusedKey),
  );
}
