import { collectionOf } from "../../services/find-media/collection-of";
import type { SingleFind } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import { isSameShelf } from "../../services/finds/shelf-name";
import { compareNames } from "../../words/name-order";

const MOST_RELATED = 4;
const MOST_OTHERS = 8;

const SAME = 10;
const ALIKE = 5;

type Shelves = readonly Pick<ShelfSummary, "category" | "count">[];

const plain = (name: string) => name.trim().toLowerCase();

/** The words that tell where a find belongs. One that comes back counts again. */
function keysOf(find: SingleFind | undefined): string[] {
  if (!find) return [];
  const words = [collectionOf(find), find.category, ...find.tags, ...find.subtags];
  return words.map((word) => plain(word.replace(/^#/, ""))).filter(Boolean);
}

type Contains = (text: string, part: string) => boolean;

/** How well a shelf fits the words, by its name. */
function scoreOf(shelf: string, keys: readonly string[], contains: Contains): number {
  const name = plain(shelf);
  if (!name) return 0;
  return keys.reduce((score, key) => {
    if (key === name) return score + SAME;
    return contains(key, name) || contains(name, key) ? score + ALIKE : score;
  }, 0);
}

/** The shelves to offer for a find: those that seem to fit it, and the fullest of the others. */
export function suggestShelves(find: SingleFind | undefined, shelves: Shelves) {
  const keys = keysOf(find);
  const sorted = shelves
    .map(({ category, count }) => ({
      name: category.trim(),
      count,
      // A hashtag is one word: "#streetfood" is for "Food".
      score: scoreOf(category, keys, (text, part) => text.includes(part)),
    }))
    .filter(({ name }) => name)
    .sort((a, b) => b.score - a.score || b.count - a.count || compareNames(a.name, b.name));

  const related = sorted.filter(({ score }) => score > 0).slice(0, MOST_RELATED);
  const others = sorted.filter(
    ({ name }) => !related.some((shelf) => isSameShelf(shelf.name, name)),
  );
  const namesOf = (entries: typeof sorted) => entries.map(({ name }) => name);
  return { related: namesOf(related), others: namesOf(others.slice(0, MOST_OTHERS)) };
}

/** The user's own shelf that a find is to go to by itself; "" leaves it where it lies. */
export function fittingShelf(find: SingleFind, shelves: Shelves): string {
  const keys = keysOf(find);
  const best = shelves
    .map(({ category }) => ({
      name: category.trim(),
      score: scoreOf(category, keys, hasWordFrom),
    }))
    .reduce((first, next) => (next.score > first.score ? next : first), { name: "", score: 0 });
  return isSameShelf(best.name, collectionOf(find)) ? "" : best.name;
}

/** Whether a word of the text begins with the part: "party" is nothing for "Art". */
function hasWordFrom(text: string, part: string): boolean {
  for (let at = text.indexOf(part); at >= 0; at = text.indexOf(part, at + 1)) {
    if (at === 0 || /[\s\p{P}\p{S}]$/u.test(text.slice(0, at))) return true;
  }
  return false;
}
