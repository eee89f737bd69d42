import { createQueue } from "../../platform/queue";
import { fetchUserConfig } from "../configuration/config-client";
import {
  DEFAULT_USER_CONFIG_DATA,
  settingsFromTexts,
  textsFromSettings,
} from "../configuration/user-config-record";
import { syncUserConfigPatch, takeOverUserConfig } from "../configuration/user-config-refresh";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { fetchSelfPersona } from "../persona/persona-client";
import { picksOf, takeOverPicks, tellPicks } from "../writing/persona-picks";
import {
  choose,
  hasOverdue,
  isReady,
  type Left,
  type Texts,
  takeLeft,
  tellReady,
} from "./known-choices";
import { newestChoice } from "./newest-choice";
import type { SharedKey } from "./shared-keys";

const isSetting = (key: SharedKey) => Object.hasOwn(DEFAULT_USER_CONFIG_DATA, key);

/** A record of the server that holds choices. Its calls take turns. */
interface Keeper {
  holds: (key: SharedKey) => boolean;
  /** Gives whether others have chosen something there that has to be asked for. */
  tell: (session: Session, texts: Texts) => Promise<boolean>;
  /** Takes over what others have chosen. */
  ask: (session: Session) => Promise<unknown>;
  read: (session: Session) => Promise<Texts>;
  inTurn: ReturnType<typeof createQueue>;
}

const KEEPERS: Keeper[] = [
  {
    holds: isSetting,
    tell: (session, texts) => syncUserConfigPatch(session, settingsFromTexts(texts)),
    ask: takeOverUserConfig,
    read: async (session) => textsFromSettings((await fetchUserConfig(session)).data),
    inTurn: createQueue(),
  },
  {
    holds: (key) => !isSetting(key),
    tell: tellPicks,
    ask: takeOverPicks,
    read: async (session) => picksOf(await fetchSelfPersona(session)),
    inTurn: createQueue(),
  },
];

/** Stores a choice at once, and has the server told. Fails when it can't be stored. */
export async function keepChoice(session: Session, key: SharedKey, text: string): Promise<void> {
  await choose(session, key, text);
  for (const keeper of KEEPERS.filter(({ holds }) => holds(key))) {
    // The turn before may have told this one too.
    const tell = async () => isReady(key) && settle(session, keeper);
    keeper.inTurn(tell).catch(() => {});
  }
}

/**
 * Tells the server of every choice that it hasn't heard of, unless somebody has chosen otherwise since.
 * Ends when all were told or have failed: to be awaited before the session's key is revoked.
 */
export async function settleChoices(session: Session): Promise<void> {
  // At once: the next user may come before their turn.
  const left = hasEnded(session) && takeLeft(session);
  const settleOne = (keeper: Keeper) =>
    left ? tellLeft(session, keeper, left) : settle(session, keeper);
  await Promise.allSettled(KEEPERS.map((keeper) => keeper.inTurn(() => settleOne(keeper))));
}

/** The same for a session that has ended, of which nothing is stored any more. */
async function tellLeft(session: Session, keeper: Keeper, left: Left): Promise<void> {
  const own = left.filter(([key]) => keeper.holds(key));
  if (own.length === 0) return;
  const theirs = await keeper.read(session).catch((): Texts => ({}));
  const waiting = own.filter(([key, choice]) => {
    const text = theirs[key];
    return text === undefined || newestChoice(choice, text).state === "waiting";
  });
  const texts = waiting.map(([key, { text }]) => [key, text]);
  if (texts.length > 0) await keeper.tell(session, Object.fromEntries(texts));
}

async function settle(session: Session, { holds, tell, ask }: Keeper): Promise<void> {
  if (!session.apiBaseUrl || !session.deviceKey) return;
  const tellNew = () => tellReady(session, holds, (texts) => tell(session, texts));
  while ((await tellNew()) || (await hasOverdue(session, holds))) await ask(session);
}
