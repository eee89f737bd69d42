import { FIND_CATEGORIES } from "../../services/find-media/collection-of";
import { findImageUrl } from "../../services/find-media/find-image";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";

/** A shelf as pages show it. */
export interface ShelfCard {
  /** The shelf's name, by which it is known. */
  category: string;
  count: number;
  /** Saved within the last three days. */
  fresh: number;
  /** The address of a picture. */
  cover?: string;
  /** The find whose stored picture serves as the cover. */
  coverFindId?: string;
}

const FRESH_MS = 72 * 60 * 60 * 1000;

/** The library's shelves as the server sums them up; without that, as the loaded finds tell. */
export function shelfCards(
  summaries: readonly ShelfSummary[],
  finds: readonly Find[],
  now: number,
): ShelfCard[] {
  const isFresh = ({ created_at }: Find) => now - Date.parse(created_at) < FRESH_MS;
  const loaded = byShelf(finds);
  const shelves = summaries.length > 0 ? summaries : sumUp(loaded, isFresh);
  return shelves.map(({ category, count, fresh_count, cover_image_url, cover_find_id }) => {
    const pictured = loaded.get(category)?.filter(findImageUrl) ?? [];
    const candidate = pictured.find(isFresh) ?? pictured.at(0);
    return {
      category,
      count,
      fresh: fresh_count,
      cover: cover_image_url.trim() || findImageUrl(candidate) || undefined,
      coverFindId: cover_find_id.trim() || candidate?.id,
    };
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

/** The shelves that everybody begins with come first, then the user's own. */
function sumUp(loaded: Map<string, Find[]>, isFresh: (find: Find) => boolean): ShelfSummary[] {
  const names = new Set([...FIND_CATEGORIES, ...loaded.keys()]);
  return [...names].flatMap((category) => {
    const items = loaded.get(category);
    if (!items) return [];
    const fresh_count = items.filter(isFresh).length;
    return [{ category, count: items.length, fresh_count, cover_image_url: "", cover_find_id: "" }];
  });
}
