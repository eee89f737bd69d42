import { type ShelfCard, shelfCards } from "../../curatorix/library/shelf-cards";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";

/** A shelf that a new room can get, with those of its finds that are known. */
export interface RecentCollection extends ShelfCard {
  finds: Find[];
}

const MOST = 4;

/** Of a shelf that was added to, nobody knows when: before all that have a time. */
const JUST_NOW = Number.MAX_VALUE;

/**
 * The shelves that were added to last. The newest finds of the library tell which those are: what is known of a shelf
 * since it was chosen moves none.
 */
export function recentCollections(
  shelves: readonly ShelfSummary[],
  known: readonly Find[],
  newest: readonly Find[],
  now: number,
): RecentCollection[] {
  const on = (shelf: string, finds: readonly Find[]) =>
    finds.filter(({ category }) => category === shelf);
  return shelfCards(shelves, known, now)
    .map((card) => ({
      collection: { ...card, finds: on(card.category, known) },
      at: lastAdded(on(card.category, newest)) ?? (card.fresh > 0 ? JUST_NOW : 0),
    }))
    .sort((a, b) => b.at - a.at || b.collection.count - a.collection.count)
    .slice(0, MOST)
    .map(({ collection }) => collection);
}

function lastAdded(finds: readonly Find[]): number | undefined {
  const times = finds.map(({ created_at }) => Date.parse(created_at)).filter(Number.isFinite);
  return times.length > 0 ? Math.max(...times) : undefined;
}
