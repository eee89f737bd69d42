/**
 * What other apps have shared into this one. The keyboard's side adds to the queue; the app takes
 * everything out, and puts back what it couldn't save.
 */
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import type { NewFind } from "../../services/finds/finds-client";
import { fieldsOf } from "../../services/http/json-record";
import { createQueue } from "../../services/queue";
import { SHARED_KEYS } from "../../services/shared-store/shared-keys";

/** The share target writes the very texts that the server takes. */
export type PendingFind = NewFind;

const MOST_ITEMS = 40;

/** The items in their order, the newest last; a damaged queue has none. */
export function parseQueue(text: string): PendingFind[] {
  try {
    const entries: unknown = JSON.parse(text);
    return Array.isArray(entries) ? entries.map(readItem).filter(holdsSomething) : [];
  } catch {
    return [];
  }
}

const readItem = (entry: unknown): PendingFind =>
  Object.fromEntries(
    Object.entries(fieldsOf(entry)).filter(([, member]) => typeof member === "string"),
  );

const holdsSomething = ({ text, url, image_b64 }: PendingFind) => Boolean(text || url || image_b64);

/** Whether there is one that isn't among the others. The same thing shared twice is two items. */
export function holdsMore(items: PendingFind[], others: PendingFind[]): boolean {
  const known = others.map((item) => JSON.stringify(item));
  return items.some((item) => {
    const at = known.indexOf(JSON.stringify(item));
    if (at >= 0) known.splice(at, 1);
    return at < 0;
  });
}

const inTurn = createQueue();

/**
 * The keyboard's side knows no turns. Reading and writing a queue with pictures takes a while, so a
 * change is made anew when something has been added meanwhile.
 */
async function changeQueue(change: (items: PendingFind[]) => PendingFind[]): Promise<void> {
  let text = await getSharedItem(SHARED_KEYS.pendingFinds);
  for (;;) {
    const items = parseQueue(text);
    const changed = change(items);
    if (items.length === 0 && changed.length === 0) return;
    const changedText = JSON.stringify(changed);
    const latest = await getSharedItem(SHARED_KEYS.pendingFinds);
    if (latest === text) return setSharedItem(SHARED_KEYS.pendingFinds, changedText);
    text = latest;
  }
}

/** Empties the queue. */
export const takePendingFinds = (): Promise<PendingFind[]> =>
  inTurn(async () => {
    let taken: PendingFind[] = [];
    await changeQueue((items) => {
      taken = items;
      return [];
    });
    return taken;
  });

/**
 * Asks again for a while: the event of a share can come before its item. What comes when nobody wants
 * it any more stays in the queue.
 */
export async function takePendingFindsWithRetry(
  isWanted: () => boolean,
  attempts = 5,
  delayMs = 100,
): Promise<PendingFind[]> {
  for (let attempt = 1; isWanted(); attempt += 1) {
    const taken = await takePendingFinds();
    if (taken.length > 0 || attempt >= attempts) return taken;
    await new Promise<void>((resolve) => setTimeout(resolve, delayMs));
  }
  return [];
}

/** Puts items back in front of the others; of too many, the newest stay. */
export async function restorePendingFinds(items: PendingFind[]): Promise<void> {
  if (items.length === 0) return;
  const restore = () =>
    inTurn(() => changeQueue((others) => [...items, ...others].slice(-MOST_ITEMS)));
  // They are in no other place by now, so the store is asked once more.
  await restore().catch(restore);
}
