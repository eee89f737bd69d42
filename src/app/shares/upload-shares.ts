import { serverNow } from "../../platform/server-clock";
import type { Find, SingleFind } from "../../services/finds/find";
import { createFind, listFinds, type NewFind } from "../../services/finds/finds-client";
import { dropShares } from "../../services/finds/left-shares";
import { shareCard } from "../../services/finds/share-card";
import {
  changeSentSince,
  holdShares,
  kindOf,
  type PendingFind,
  readPendingFinds,
  readSentSince,
  type ShareKind,
  sharesInTurn,
} from "../../services/finds/share-queue";
import { ApiError, isRefusal } from "../../services/http/api-error";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { allItems } from "../../services/http/walk-pages";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { readText, writeText } from "../../services/shared-store/texts";
import { arrivedShares } from "./arrived-shares";
import { type CardedShare, withCards } from "./share-cards";

interface Upload {
  /** What was made, in its order. */
  finds: (Find | SingleFind)[];
  /** What still waits in the queue. */
  waiting: CardedShare[];
  /** The find of the last share, if it was made. */
  last: Find | SingleFind | null;
}

/** By how much the clocks of phone and server may differ as long as the server hasn't told its own. */
const CLOCKS_APART_MS = 5 * 60_000;

/**
 * By which the server says no to the share itself, like a picture that is too large. Whatever else is refused, as by
 * something that stands before the server, may be taken later.
 */
const ABOUT_THE_SHARE = [400, 409, 413, 415, 422];

/** The finds of shares that have left the queue: they speak for no other one. */
const settled = new Set<string>();

/** More than can be made within the time that is looked through. */
const MOST_SETTLED = 100;

/** Also those from before the app's last start: one picture is like another. */
const readSettled = async (): Promise<string[]> => [
  ...new Set([...(await readText(OWN_KEYS.settledFinds)).split(" "), ...settled]),
];

async function settle(findIds: string[]): Promise<void> {
  if (findIds.length === 0) return;
  for (const id of findIds) settled.add(id);
  const keep = async () => {
    const ids = await readSettled();
    await writeText(OWN_KEYS.settledFinds, ids.slice(-MOST_SETTLED).join(" ").trim());
  };
  // Until the app ends, they are known without the store.
  await sharesInTurn(keep).catch(() => {});
}

/**
 * Saves shares of one kind one after the other, with what was said of them, and takes them out of the queue; a failure
 * of one holds up none. Once the session has ended, the rest waits for its user.
 */
export function uploadShares(
  session: Session,
  kind: ShareKind,
  carded: CardedShare[],
): Promise<Upload> {
  const items = carded.map(({ item }) => item);
  const saving = holdShares(items, async () => {
    const shares = carded.map((share) => ({ share, wanted: wantedOf(share.item) }));
    const startedAt = serverNow();
    const sentSince = await readSentSince(kind);
    const upload: Upload = { finds: [], waiting: [], last: null };
    let isUnclear = false;

    // Without knowing what has arrived, nothing is sent once more, unless the server never says.
    const known = sentSince > 0 ? await recentFinds(session, sentSince).catch(noneIfRefused) : [];
    const { arrived, others } = arrivedShares(shares, known);
    // What is sent once more leaves its first find behind: later that would count for another share.
    await settle(others.map(({ id }) => id));

    await changeSentSince(session, kind, sentSince, startedAt);
    /** What is saved and still in the queue; a blank share has no find. */
    let done: { share: CardedShare; item: PendingFind; findId?: string }[] = [];
    const letGo = async () => {
      await dropShares(
        session,
        done.map(({ item }) => item),
      );
      const findIds = done.flatMap(({ findId }) => findId ?? []);
      done = [];
      await settle(findIds);
    };
    for (const sent of shares) {
      const { share, wanted } = sent;
      upload.last = null;
      if (!wanted.text && !wanted.image_b64) {
        done.push({ share, item: share.item });
        continue;
      }
      // Taken before the call: with the session, the cards are forgotten.
      const card = shareCard(session, share.token);
      try {
        if (hasEnded(session)) throw new ApiError(401, "");
        const find = arrived.get(sent) ?? (await createFind(session, wanted));
        upload.last = find;
        upload.finds.push(find);
        // Else what was said would be lost with the app.
        if (!(await card.arrive(find))) throw new ApiError(0, "");
        done.push({ share, item: card.leaveQueue() ?? share.item, findId: find.id });
        // The app may end while the next picture goes up. A full store is asked once more at the end.
        if (kind === "picture") await letGo().catch(() => {});
      } catch (failure) {
        upload.waiting.push(share);
        if (isRefusal(failure)) card.refuse(ABOUT_THE_SHARE.includes(failure.status));
        else isUnclear = true;
      }
    }

    try {
      await letGo();
      if (!isUnclear) await changeSentSince(session, kind, startedAt, 0);
    } catch {
      // The next run finds on the server what the store couldn't let go.
      upload.waiting.push(...done.map(({ share }) => share));
    }
    return upload;
  });
  // Nothing was sent, as the phone couldn't know later what has arrived.
  return saving.catch(() => ({ finds: [], waiting: carded, last: null }));
}

function noneIfRefused(failure: unknown): Find[] {
  if (isRefusal(failure)) return [];
  throw failure;
}

function wantedOf(item: PendingFind): Required<NewFind> {
  const url = item.url?.trim() ?? "";
  return {
    url,
    text: item.text?.trim() || url,
    source_app: item.source_app ?? "",
    image_b64: item.image_b64?.trim() ?? "",
  };
}

/** What was saved since then in the order of the shares, but for the finds of other ones. */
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
  const others = await readSettled();
  return finds.filter(({ id }) => !others.includes(id)).reverse();
}

/** Saves what is in the queue now, and shows nothing of it. */
export async function flushPendingFinds(session: Session): Promise<Upload["finds"]> {
  if (!session.deviceKey) return [];
  const shares = withCards(session, await readPendingFinds());
  const finds: Upload["finds"] = [];
  for (const kind of new Set(shares.map(({ item }) => kindOf(item)))) {
    const ofKind = shares.filter(({ item }) => kindOf(item) === kind);
    finds.push(...(await uploadShares(session, kind, ofKind)).finds);
  }
  return finds;
}
