import { shareCard } from "../../services/finds/share-card";
import { isSameShare, type PendingFind } from "../../services/finds/share-queue";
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
  return items.map((item) => {
    const at = left.findIndex((share) => isSameShare(share.item, item));
    if (at >= 0) return left.splice(at, 1)[0];
    const token = landingToken(Date.now(), Math.random());
    shareCard(session, token).standFor(item);
    return { item, token };
  });
}
