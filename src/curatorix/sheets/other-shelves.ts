import { FIND_CATEGORIES } from "../../services/find-media/collection-of";

/** A shelf's name as the server knows it, whatever blanks were typed. */
export const shelfName = (typed: string): string => typed.trim().replace(/\s+/g, " ");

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
