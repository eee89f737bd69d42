import type { RoomCollection } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";

type Described = Pick<RoomCollection, "item_count" | "items" | "source_topic" | "source_shelf">;

/** How much a collection holds, and what it was made of: "3 saves · Drawing". */
export function collectionLine({ item_count, items, ...source }: Described): string {
  const about = source.source_topic.trim() || source.source_shelf.trim();
  return [countOf(item_count ?? items.length, "save"), about].filter(Boolean).join(" · ");
}

/** What stands for a collection: the initials of its first two words. */
export function collectionMark(name: string): string {
  const words = name.trim().split(/\s+/).slice(0, 2);
  // Half of an emoji would be drawn as a box.
  return words.map(([first = ""]) => first.toUpperCase()).join("") || "R";
}
