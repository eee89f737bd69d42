import type { RoomCollection } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";

type Described = Pick<RoomCollection, "item_count" | "items" | "source_topic">;

/** How much a collection holds, and what it is about: "3 saves · Drawing". */
export const collectionLine = ({ item_count, items, source_topic }: Described): string =>
  [countOf(item_count ?? items.length, "save"), source_topic.trim()].filter(Boolean).join(" · ");

/** What stands for a collection: the initials of its first two words. */
export function collectionMark(name: string): string {
  const words = name.trim().split(/\s+/).slice(0, 2);
  // Half of an emoji would be drawn as a box.
  return words.map(([first = ""]) => first.toUpperCase()).join("") || "R";
}
