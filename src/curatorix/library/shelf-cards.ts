import { FIND_CATEGORIES } from "../../services/find-media/collection-of";
import { findImageUrl } from "../../services/find-media/find-image";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { ShelfCard } from "./shelf-card";

/** A shelf, with those of its finds that are loaded. */
interface ShelfGroup extends Partial<ShelfCard> {
  category: string;
  items: Find[];
}

const FRESH_MS = 72 * 60 * 60 * 1000;

/** The library's shelves as the server sums them up; without that, as the loaded finds tell. */
export function shelfCards(
  summaries: readonly ShelfSummary[],
  finds: readonly Find[],
  now: number,
): ShelfCard[] {
  const groups =
    summaries.length > 0 ? shelfCardsFromSummaries(summaries, finds) : groupFinds(finds);
  return groups.map((group) => toShelfCard(group, now));
}

function shelfCardsFromSummaries(
  summaries: readonly ShelfSummary[],
  finds: readonly Find[],
): ShelfGroup[] {
  const loaded = byShelf(finds);
  return summaries.map(({ category, count, fresh_count, cover_image_url, cover_find_id }) => ({
    category,
    items: loaded.get(category) ?? [],
    count,
    fresh: fresh_count,
    cover: cover_image_url.trim(),
    coverFindId: cover_find_id.trim(),
  }));
}

/** The shelves that everybody begins with come first, then the user's own. */
function groupFinds(finds: readonly Find[]): ShelfGroup[] {
  const loaded = byShelf(finds);
  const names = new Set([...FIND_CATEGORIES, ...loaded.keys()]);
  return [...names].flatMap((category) => {
    const items = loaded.get(category);
    return items ? [{ category, items }] : [];
  });
}

function byShelf(finds: readonly Find[]): Map<string, Find[]> {
  const shelves = new Map<string, Find[]>();
  for (const find of finds) {
    const items = shelves.get(find.category);
    if (items) items.push(find);
    else shelves.set(find.category, [find]);
  }
  return shelves;
}

function toShelfCard({ category, items, ...known }: ShelfGroup, now: number): ShelfCard {
  const isFresh = ({ created_at }: Find) => now - Date.parse(created_at) < FRESH_MS;
  const pictured = items.filter(findImageUrl);
  const candidate = pictured.find(isFresh) ?? pictured.at(0);
  return {
    category,
    count: known.count ?? items.length,
    fresh: known.fresh ?? items.filter(isFresh).length,
    cover: known.cover || findImageUrl(candidate) || undefined,
    coverFindId: known.coverFindId || candidate?.id,
  };
}
