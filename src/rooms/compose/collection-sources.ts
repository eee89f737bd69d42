import { FIND_CATEGORIES } from "../../services/find-media/collection-of";
import type { Find } from "../../services/finds/find";
import { fieldsOf, textOf } from "../../services/http/json-record";
import type { CollectionSource } from "../../services/rooms/rooms-client";

/** Where finds go that lie on a shelf of the user's own: what people call their shelves is theirs. */
const SHELF_OF_OWN = "Other";

/**
 * The collections that a room is made of: a shelf stays whole when all that is known of it is
 * chosen, else each of its topics makes one.
 */
export function collectionSources(
  known: readonly Find[],
  chosenIds: readonly string[],
): CollectionSource[] {
  const ids = new Set(chosenIds);
  const chosen = known.filter(({ id }) => ids.has(id));
  const shelves = new Set([...FIND_CATEGORIES, ...chosen.map(({ category }) => category)]);
  return [...shelves].flatMap((shelf) => {
    const isHere = ({ category }: Find) => category === shelf;
    const finds = chosen.filter(isHere);
    const isWhole = finds.length === known.filter(isHere).length;
    const isCommon = FIND_CATEGORIES.includes(shelf);
    // Without its name, a shelf of the user's own goes by what most of it is about.
    const wholeTopic = isCommon ? "" : commonest(finds.map(topicOf));
    const topicIn = (find: Find) => (isWhole ? wholeTopic : topicOf(find));
    return [...new Set(finds.map(topicIn))].map((topic) => ({
      source_shelf: isCommon ? shelf : SHELF_OF_OWN,
      source_topic: topic,
      find_ids: finds.filter((find) => topicIn(find) === topic).map(({ id }) => id),
    }));
  });
}

function topicOf({ analysis, subtags }: Find): string {
  const topics = [textOf(fieldsOf(analysis.payload).topic), ...subtags];
  return topics.map((topic) => topic.trim()).find(Boolean) ?? "";
}

/** Of the texts that aren't blank the one that comes most often, of several the first. */
function commonest(texts: readonly string[]): string {
  const timesOf = (text: string) => texts.filter((other) => other === text).length;
  const [most = ""] = texts.filter(Boolean).sort((a, b) => timesOf(b) - timesOf(a));
  return most;
}
