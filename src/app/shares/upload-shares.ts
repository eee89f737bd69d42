import type { Find, SingleFind } from "../../services/finds/find";
import { createFind, listFinds, type NewFind } from "../../services/finds/finds-client";
import { dropShares } from "../../services/finds/left-shares";
import {
  holdShares,
  keepSentSince,
  type PendingFind,
  readPendingFinds,
  readSentSince,
} from "../../services/finds/share-queue";
import { ApiError, isRefusal } from "../../services/http/api-error";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { allItems } from "../../services/http/walk-pages";
import { arrivedShares } from "./arrived-shares";

export interface Upload {
  /** The finds made, in their order, each with what it was made from. */
  saved: { item: PendingFind; find: Find | SingleFind }[];
  /** What still waits in the queue. */
  waiting: PendingFind[];
  /** The find of the last item, if it was made. */
  last: Find | SingleFind | null;
}

/** By how much the clocks of phone and server may differ. */
const CLOCKS_APART_MS = 5 * 60_000;

/** The finds of shares that have left the queue: they speak for no other one. */
const settled = new Set<string>();

/**
 * Saves items one after the other, and takes them out of the queue; a failure of one holds up none. Once
 * the session has ended, the rest waits for its user.
 */
export const uploadPendingFinds = (session: Session, items: PendingFind[]): Promise<Upload> =>
  holdShares(items, async () => {
    const shares = items.map((item) => ({ item, wanted: wantedOf(item) }));
    const startedAt = Date.now();
    const sentSince = await readSentSince();
    const upload: Upload = { saved: [], waiting: [], last: null };
    let isUnclear = false;

    const known = sentSince > 0 ? await recentFinds(session, sentSince).catch(() => null) : [];
    // Without knowing what has arrived, nothing is sent once more.
    if (!known) return { ...upload, waiting: items };
    const arrived = arrivedShares(shares, known);

    await keepSentSince(session, startedAt);
    const blank: PendingFind[] = [];
    for (const share of shares) {
      const { item, wanted } = share;
      upload.last = null;
      if (!wanted.text && !wanted.image_b64) {
        blank.push(item);
        continue;
      }
      try {
        if (hasEnded(session)) throw new ApiError(401, "");
        const find = arrived.get(share) ?? (await createFind(session, wanted));
        upload.last = find;
        upload.saved.push({ item, find });
      } catch (failure) {
        upload.waiting.push(item);
        isUnclear ||= !isRefusal(failure);
      }
    }

    const done = [...upload.saved.map(({ item }) => item), ...blank];
    try {
      await dropShares(session, done);
      for (const { find } of upload.saved) settled.add(find.id);
      if (!isUnclear) await keepSentSince(session, 0);
    } catch {
      // The next run finds on the server what the store couldn't let go.
      upload.waiting = items;
    }
    return upload;
  });

function wantedOf(item: PendingFind): Required<NewFind> {
  const url = item.url?.trim() ?? "";
  return {
    url,
    text: item.text?.trim() || url,
    source_app: item.source_app ?? "",
    image_b64: item.image_b64?.trim() ?? "",
  };
}

/** What was saved since then, but for the finds of other shares. */
async function recentFinds(session: Session, sentSince: number): Promise<Find[]> {
  const isRecent = ({ created_at }: Find) =>
    !(Date.parse(created_at) < sentSince - CLOCKS_APART_MS);
  const finds = await allItems(async (before) => {
    const page = await listFinds(session, { before });
    const items = page.items.filter(isRecent);
    return {
      ...page,
      items,
      next_cursor: items.length < page.items.length ? null : page.next_cursor,
    };
  });
  return finds.filter(({ id }) => !settled.has(id));
}

/** Saves what is in the queue now, and shows nothing of it. */
export async function flushPendingFinds(session: Session): Promise<Upload["last"][]> {
  if (!session.deviceKey) return [];
  const { saved } = await uploadPendingFinds(session, await readPendingFinds());
  return saved.map(({ find }) => find);
}
