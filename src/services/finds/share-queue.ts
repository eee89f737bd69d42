/**
 * What other apps have shared into this one. The keyboard's side adds to the queue, and the app takes out
 * what is saved.
 */

import { tellBriefly } from "../../platform/brief-news";
import { isSameList } from "../../platform/is-same-list";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { parseJsonList } from "../../platform/parse-json";
import { createQueue } from "../../platform/queue";
import { wait } from "../../platform/wait";
import { hasEnded } from "../http/ended-sessions";
import { fieldsOf } from "../http/json-record";
import type { Session } from "../http/session";
import { OWN_KEYS } from "../shared-store/own-keys";
import { readText, writeText } from "../shared-store/texts";
import type { NewFind } from "./finds-client";

/** What the user says of something that was shared. */
export interface ShareChoices {
  note: string;
  /** The id of a mood, "" for none. */
  mood: string;
  /** "" leaves the choice to the app. */
  shelf: string;
}

/** The share target writes the very texts that the server takes; the app adds what is said of them. */
export type PendingFind = NewFind & Partial<ShareChoices>;

const MOST_ITEMS = 40;

/** The items in their order, the newest last; a damaged queue has none. */
export const parseQueue = (text: string): PendingFind[] =>
  parseJsonList(text).map(readItem).filter(holdsSomething);

const readItem = (entry: unknown): PendingFind =>
  Object.fromEntries(
    Object.entries(fieldsOf(entry)).filter(([, member]) => typeof member === "string"),
  );

const holdsSomething = ({ text, url, image_b64 }: PendingFind) => Boolean(text || url || image_b64);

const textOf = (item: PendingFind) => JSON.stringify(item);

/** What was shared, whatever is said of it. */
const shareOf = ({ note, mood, shelf, ...shared }: PendingFind) => JSON.stringify(shared);

/** Also in what is said of it. */
export const isSameItem = (one: PendingFind | undefined, other: PendingFind): boolean =>
  one !== undefined && textOf(one) === textOf(other);

export const isSameShare = (one: PendingFind, other: PendingFind): boolean =>
  shareOf(one) === shareOf(other);

/**
 * The items that aren't among the others. The same thing shared twice is two items: of those the one goes
 * of which the same was said.
 */
export function without(items: PendingFind[], others: PendingFind[]): PendingFind[] {
  const gone = new Set<PendingFind>();
  /** Gives those that it hasn't found. */
  const take = (nameOf: typeof textOf, wanted: PendingFind[]) => {
    const names = items.map(nameOf);
    return wanted.filter((other) => {
      const name = nameOf(other);
      const own = items.find((item, at) => names[at] === name && !gone.has(item));
      if (own) gone.add(own);
      return !own;
    });
  };
  take(shareOf, take(textOf, others));
  return items.filter((item) => !gone.has(item));
}

/** Whatever reads and writes shares in the store waits for the others who do. */
export const sharesInTurn = createQueue();

/** What is being saved: until that has ended, nobody else may try. */
let inHand: PendingFind[] = [];

/**
 * What nobody is saving, nor anything like it: should an answer be lost, the find of the one would count
 * for the other.
 */
export function exceptInHand(items: PendingFind[]): PendingFind[] {
  const held = new Set(inHand.map(shareOf));
  return items.filter((item) => !held.has(shareOf(item)));
}

/** The items that wait to be saved; they stay in the queue until they are. */
export const readPendingFinds = (): Promise<PendingFind[]> =>
  sharesInTurn(async () => exceptInHand(parseQueue(await getSharedItem(SHARED_KEYS.pendingFinds))));

/** Asks again for a while: the event of a share can come before its item. */
export async function awaitPendingFinds(
  isWanted: () => boolean,
  attempts = 5,
  delayMs = 100,
): Promise<PendingFind[]> {
  for (let attempt = 1; isWanted(); attempt += 1) {
    const items = await readPendingFinds();
    if (items.length > 0 || attempt >= attempts) return items;
    await wait(delayMs);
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
export const storeShares = (
  key: typeof SHARED_KEYS.pendingFinds | typeof OWN_KEYS.leftShares,
  text: string,
) => writeText(key, text).catch(() => writeText(key, text));

/**
 * The keyboard's side knows no turns. Reading and writing a queue with pictures takes a while, so a
 * change is made anew when something has been added meanwhile. Of too many items the newest stay, and the user is
 * told.
 */
export async function changeQueue(
  change: (items: PendingFind[]) => PendingFind[] | Promise<PendingFind[]>,
): Promise<void> {
  let text = await getSharedItem(SHARED_KEYS.pendingFinds);
  for (;;) {
    const items = parseQueue(text);
    const changed = await change(items);
    const kept = changed.slice(-MOST_ITEMS);
    if (isSameList(items, kept)) return;
    const latest = await getSharedItem(SHARED_KEYS.pendingFinds);
    if (latest === text) {
      await storeShares(SHARED_KEYS.pendingFinds, JSON.stringify(kept));
      if (kept.length < changed.length) {
        tellBriefly(`Only ${MOST_ITEMS} shares can wait. Older ones were left out.`);
      }
      return;
    }
    text = latest;
  }
}

/** Has the queue hold an item as it is now, with what was said of it. */
export const changeShare = (before: PendingFind, now: PendingFind): Promise<void> =>
  sharesInTurn(() =>
    changeQueue((items) => {
      const at = items.findIndex((item) => textOf(item) === textOf(before));
      return items.map((item, place) => (place === at ? now : item));
    }),
  );

/** A picture can take minutes to go up: what is small is sent beside the pictures, and waits for none. */
export type ShareKind = "small" | "picture";

export const kindOf = ({ image_b64 }: PendingFind): ShareKind => (image_b64 ? "picture" : "small");

/**
 * From when on the server may have got items of a kind that are still in the queue, because no answer has told;
 * 0 when there are none. Earlier versions kept one time for both.
 */
async function readSentTimes(): Promise<Record<ShareKind, number>> {
  const [small = "", picture = small] = (await readText(OWN_KEYS.sharesSentSince)).split(" ");
  return { small: Number(small) || 0, picture: Number(picture) || 0 };
}

export const readSentSince = async (kind: ShareKind): Promise<number> =>
  (await readSentTimes())[kind];

/** For whoever has the turn. */
export async function writeSentSince(kind: ShareKind, time: number): Promise<void> {
  const times = await readSentTimes();
  times[kind] = time;
  await writeText(OWN_KEYS.sharesSentSince, `${times.small} ${times.picture}`);
}

/**
 * Leaves the time alone when it isn't the known one any more: older pictures can come back with their user while
 * others go up.
 */
export const changeSentSince = (
  session: Session,
  kind: ShareKind,
  known: number,
  time: number,
): Promise<void> =>
  sharesInTurn(async () => {
    if (hasEnded(session) || known === time) return;
    if (known === (await readSentSince(kind))) await writeSentSince(kind, time);
  });

/** For what can't be kept for its user: it is for nobody else. */
export const emptyQueue = (): Promise<void> =>
  sharesInTurn(() => changeQueue(() => [])).catch(() => {});
