import { FIND_CATEGORIES } from "../../services/find-media/collection-of";
import { isSameShelf, shelfName } from "../../services/finds/shelf-name";

/** The shelf that is meant by a name: a known one in whatever letter case, else a new one. */
export const shelfMeant = (typed: string, known: readonly string[]): string =>
  known.find((shelf) => isSameShelf(shelf, typed)) ?? shelfName(typed);

/** The shelves that a find can go to: the user's own first, never the one that it is on. */
export function otherShelves(
  shelves: readonly { category: string }[],
  currentShelf: string,
): string[] {
  const offered = new Map<string, string>();
  for (const name of [...shelves.map(({ category }) => category), ...FIND_CATEGORIES]) {
    const shelf = shelfName(name);
    const key = shelf.toLowerCase();
    if (key && !offered.has(key)) offered.set(key, shelf);
  }
  offered.delete(shelfName(currentShelf).toLowerCase());
  return [...offered.values()];
}
