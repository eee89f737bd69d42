import type { ShelfCard } from "../../curatorix/library/shelf-card";
import { shelfCards } from "../../curatorix/library/shelf-cards";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";

/** A shelf that a new room can get, with those of its finds that are known. */
export interface RecentCollection extends ShelfCard {
  finds: Find[];
}

const MOST = 4;

/** The shelves that were added to last. */
export function recentCollections(
  shelves: readonly ShelfSummary[],
  known: readonly Find[],
  now: number,
): RecentCollection[] {
  return shelfCards(shelves, known, now)
    .map((card) => ({ ...card, finds: known.filter(({ category }) => category === card.category) }))
    .map((collection) => ({ collection, at: lastAddedTo(collection, now) }))
    .sort((a, b) => b.at - a.at || b.collection.count - a.collection.count)
    .slice(0, MOST)
    .map(({ collection }) => collection);
}

function lastAddedTo({ finds, fresh }: RecentCollection, now: number): number {
  const times = finds.map(({ created_at }) => Date.parse(created_at)).filter(Number.isFinite);
  if (times.length > 0) return Math.max(...times);
  return fresh > 0 ? now : 0;
}
