import type { SharedKey } from "../../platform/keyboard-side/shared-keys";
import { createQueue } from "../../platform/queue";
import { tellSettings } from "../configuration/user-config-refresh";
import { createErrand, lastErrand } from "../errands";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { tellPicks } from "../writing/persona-picks";
import { choicesOf, choose, leftChoices } from "./known-choices";

/** The server keeps settings and lists in a record each, whose calls take turns. */
const RECORDS = [tellSettings, tellPicks].map((tell) => ({
  tell,
  inTurn: createQueue(),
  errand: createErrand(),
}));

/** Stores a choice at once, and has the server told. Fails when it can't be stored. */
export async function keepChoice(session: Session, key: SharedKey, text: string): Promise<void> {
  await choose(session, key, text);
  void settleChoices(session);
}

/**
 * Tells the server of every choice that it hasn't heard of, and goes on until it has: told much later, a choice would
 * take the place of a newer one from another phone. After the end of a session it tries again for as long as the
 * server knows the key: to be called at once then, and awaited before the key is revoked.
 */
export async function settleChoices(session: Session): Promise<void> {
  if (!session.apiBaseUrl || !session.deviceKey) return;
  if (hasEnded(session)) return tellLeft(session);
  const settling = RECORDS.map(({ tell, inTurn, errand }) =>
    errand(session, () =>
      inTurn(async () => {
        const choices = await choicesOf(session);
        if (choices) await tell(session, choices);
      }),
    ),
  );
  await Promise.allSettled(settling);
}

async function tellLeft(session: Session): Promise<void> {
  const choices = await leftChoices(session);
  if (!choices) return;
  // The same user may be in again by then: what they choose now is told afterwards.
  const telling = RECORDS.map(({ tell, inTurn }) =>
    inTurn(() => lastErrand(() => tell(session, choices))),
  );
  await Promise.allSettled(telling);
}
