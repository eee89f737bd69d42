import { FIND_CATEGORIES } from "../../services/find-media/collection-of";
import type { Find } from "../../services/finds/find";
import { fieldsOf, textOf } from "../../services/http/json-record";
import type { CollectionSource } from "../../services/rooms/rooms-client";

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
    const topicIn = (find: Find) => (isWhole ? "" : topicOf(find));
    return [...new Set(finds.map(topicIn))].map((topic) => ({
      source_shelf: shelf,
      source_topic: topic,
      find_ids: finds.filter((find) => topicIn(find) === topic).map(({ id }) => id),
    }));
  });
}

function topicOf({ analysis, subtags }: Find): string {
  const topics = [textOf(fieldsOf(analysis.payload).topic), ...subtags];
  return topics.map((topic) => topic.trim()).find(Boolean) ?? "";
}
