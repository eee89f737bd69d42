import type { RoomCollection } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";
import { initials } from "../../words/initial";

type Described = Pick<RoomCollection, "item_count" | "items" | "source_topic">;

/** How much a collection holds, and what it is about: "3 saves · Drawing". */
export const collectionLine = ({ item_count, items, source_topic }: Described): string =>
  [countOf(item_count ?? items.length, "save"), source_topic.trim()].filter(Boolean).join(" · ");

/** What stands for a collection. */
export const collectionMark = (name: string): string => (name.trim() ? initials(name) : "R");
