import type { RoomCollection } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";
import { initials } from "../../words/initial";

type Described = Pick<RoomCollection, "name" | "item_count" | "items" | "source_topic">;

/** How much a collection holds, and what it is about unless its name says so: "3 saves · Drawing". */
export function collectionLine({ name, item_count, items, source_topic }: Described): string {
  const topic = source_topic.trim();
  const count = countOf(item_count ?? items.length, "save");
  return topic && topic !== name.trim() ? `${count} · ${topic}` : count;
}

/** What stands for a collection. */
export const collectionMark = (name: string): string => (name.trim() ? initials(name) : "R");
