/**
 * What other apps have shared into this one. The keyboard's side adds to the queue, and the app takes out
 * what is saved. When the user leaves, the rest is set aside, and comes back with them.
 */
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { hasEnded } from "../http/ended-sessions";
import { fieldsOf, textOf } from "../http/json-record";
import { type Session, sessionMark } from "../http/session";
import { createQueue } from "../queue";
import { SHARED_KEYS } from "../shared-store/shared-keys";
import type { NewFind } from "./finds-client";

/** The share target writes the very texts that the server takes. */
export type PendingFind = NewFind;

const MOST_ITEMS = 40;

/** The items in their order, the newest last; a damaged queue has none. */
export const parseQueue = (text: string): PendingFind[] =>
  parseList(text).map(readItem).filter(holdsSomething);

function parseList(text: string): unknown[] {
  try {
    const entries: unknown = JSON.parse(text);
    return Array.isArray(entries) ? entries : [];
  } catch {
    return [];
  }
}

const readItem = (entry: unknown): PendingFind =>
  Object.fromEntries(
    Object.entries(fieldsOf(entry)).filter(([, member]) => typeof member === "string"),
  );

const holdsSomething = ({ text, url, image_b64 }: PendingFind) => Boolean(text || url || image_b64);

/** The items that aren't among the others. The same thing shared twice is two items. */
export function without(items: PendingFind[], others: PendingFind[]): PendingFind[] {
  const left = others.map((item) => JSON.stringify(item));
  return items.filter((item) => {
    const at = left.indexOf(JSON.stringify(item));
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  });
}

const inTurn = createQueue();

/** What is being saved: until that has ended, nobody else may try. */
let inHand: PendingFind[] = [];

/** The items that wait to be saved; they stay in the queue until they are. */
export const readPendingFinds = (): Promise<PendingFind[]> =>
  inTurn(async () => without(parseQueue(await getSharedItem(SHARED_KEYS.pendingFinds)), inHand));

/** Asks again for a while: the event of a share can come before its item. */
export async function awaitPendingFinds(
  isWanted: () => boolean,
  attempts = 5,
  delayMs = 100,
): Promise<PendingFind[]> {
  for (let attempt = 1; isWanted(); attempt += 1) {
    const items = await readPendingFinds();
    if (items.length > 0 || attempt >= attempts) return items;
    await new Promise<void>((resolve) => setTimeout(resolve, delayMs));
  }
  return [];
}

export async function holdShares<T>(items: PendingFind[], job: () => Promise<T>): Promise<T> {
  inHand = [...inHand, ...items];
  try {
    return await job();
  } finally {
    inHand = without(inHand, items);
  }
}

/** The store holds what can't be had again, so it is asked once more. */
const store = (
  key: typeof SHARED_KEYS.pendingFinds | typeof SHARED_KEYS.leftShares,
  text: string,
) => setSharedItem(key, text).catch(() => setSharedItem(key, text));

/**
 * The keyboard's side knows no turns. Reading and writing a queue with pictures takes a while, so a
 * change is made anew when something has been added meanwhile. Of too many items the newest stay.
 */
async function changeQueue(
  change: (items: PendingFind[]) => PendingFind[] | Promise<PendingFind[]>,
): Promise<void> {
  let text = await getSharedItem(SHARED_KEYS.pendingFinds);
  for (;;) {
    const items = parseQueue(text);
    const changed = (await change(items)).slice(-MOST_ITEMS);
    if (items.length === changed.length && items.every((item, at) => item === changed[at])) return;
    const latest = await getSharedItem(SHARED_KEYS.pendingFinds);
    if (latest === text) return store(SHARED_KEYS.pendingFinds, JSON.stringify(changed));
    text = latest;
  }
}

/** What somebody had shared who has left. */
interface LeftShares {
  /** The mark of their session. */
  session: string;
  /** Their account's id, "" while it isn't known. */
  account: string;
  /** From when on the server may have got some of it; 0 when it hasn't. */
  sent_since: number;
  items: PendingFind[];
}

const readLeftShares = async (): Promise<LeftShares[]> =>
  parseList(await getSharedItem(SHARED_KEYS.leftShares)).map((entry) => {
    const { session, account, sent_since, items } = fieldsOf(entry);
    return {
      session: textOf(session),
      account: textOf(account),
      sent_since: Number(sent_since) || 0,
      items: parseQueue(JSON.stringify(items)),
    };
  });

const writeLeftShares = (left: LeftShares[]) =>
  store(SHARED_KEYS.leftShares, JSON.stringify(left.filter(({ items }) => items.length > 0)));

/**
 * From when on the server may have got items that are still in the queue, because no answer has told;
 * 0 when there are none.
 */
export const readSentSince = async (): Promise<number> =>
  Number(await getSharedItem(SHARED_KEYS.sharesSentSince)) || 0;

const writeSentSince = (time: number) =>
  setSharedItem(SHARED_KEYS.sharesSentSince, time > 0 ? String(time) : "");

export const keepSentSince = (session: Session, time: number): Promise<void> =>
  inTurn(async () => {
    if (!hasEnded(session) && time !== (await readSentSince())) await writeSentSince(time);
  });

/** Takes away what is saved, also when its user has left meanwhile. */
export const dropShares = (session: Session, saved: PendingFind[]): Promise<void> =>
  inTurn(async () => {
    const left = hasEnded(session) ? await readLeftShares() : [];
    const own = left.find((shares) => shares.session === sessionMark(session));
    if (!own) return changeQueue((items) => without(items, saved));
    own.items = without(own.items, saved);
    await writeLeftShares(left);
  });

/** Sets aside what the user of the session has shared: it is for nobody else. */
export const setSharesAside = (session: Session, account: string): Promise<void> =>
  inTurn(async () => {
    const left = await readLeftShares();
    const sent_since = await readSentSince();
    await changeQueue(async (items) => {
      const shares = { session: sessionMark(session), account, sent_since, items };
      // Only then may they leave the queue: they are in no other place.
      if (items.length > 0) await writeLeftShares([...left, shares]);
      return [];
    });
    if (sent_since > 0) await writeSentSince(0);
  });

/** Whether nobody knows yet whose the shares of a session are. */
export const hasNamelessShares = (session: Session): Promise<boolean> =>
  inTurn(async () =>
    (await readLeftShares()).some(
      (shares) => shares.session === sessionMark(session) && shares.account === "",
    ),
  );

/** Says whose the shares of a session are that were set aside. */
export const nameLeftShares = (session: Session, account: string): Promise<void> =>
  inTurn(async () => {
    const left = await readLeftShares();
    for (const shares of left)
      if (shares.session === sessionMark(session)) shares.account = account;
    await writeLeftShares(left);
  });

/** Whether something was set aside, whoever it is for. */
export const hasLeftShares = async (): Promise<boolean> => (await readLeftShares()).length > 0;

/** Puts what the user had shared before they left in front of the others; tells whether there was any. */
export const bringSharesBack = (session: Session, account: string): Promise<boolean> =>
  inTurn(async () => {
    const left = await readLeftShares();
    const own = left.filter((shares) => shares.account === account);
    const back = own.flatMap(({ items }) => without(items, inHand));
    if (hasEnded(session) || back.length === 0) return false;

    const times = [await readSentSince(), ...own.map(({ sent_since }) => sent_since)];
    const sentSince = Math.min(...times.filter((time) => time > 0));
    await writeSentSince(Number.isFinite(sentSince) ? sentSince : 0);
    await changeQueue((items) => [...back, ...items]);
    for (const shares of own) shares.items = without(shares.items, back);
    await writeLeftShares(left);
    return true;
  });

/** Forgets all that was shared for an account that is gone. */
export const forgetShares = (_session: Session, account: string): Promise<void> =>
  inTurn(async () => {
    await changeQueue(() => []);
    const left = await readLeftShares();
    await writeLeftShares(left.filter((shares) => account === "" || shares.account !== account));
  });
