import { shareCard } from "../../services/finds/share-card";
import { isSameItem, isSameShare, type PendingFind } from "../../services/finds/share-queue";
import type { Session } from "../../services/http/session";
import { landingToken } from "./landing-token";

/** Each share has its card, which keeps what is said of it, though only that of the newest shows. */
export interface CardedShare {
  item: PendingFind;
  token: string;
}

/** Shares with their cards, in their order: the known ones, and new ones for what wasn't seen before. */
export function withCards(
  session: Session,
  items: PendingFind[],
  known: readonly CardedShare[] = [],
): CardedShare[] {
  const left = [...known];
  const take = (isIt: (share: CardedShare) => boolean): CardedShare | undefined => {
    const at = left.findIndex(isIt);
    return at < 0 ? undefined : left.splice(at, 1)[0];
  };
  const waitsAs = (item: PendingFind) =>
    take(({ token }) => isSameItem(shareCard(session, token).get().share, item));
  const startCard = (item: PendingFind): CardedShare => {
    const token = landingToken();
    shareCard(session, token).standFor(item);
    return { item, token };
  };
  // The same thing shared twice is two shares: each keeps what was said of it.
  const exact = items.map(waitsAs);
  return items.map(
    (item, at) => exact[at] ?? take((share) => isSameShare(share.item, item)) ?? startCard(item),
  );
}
