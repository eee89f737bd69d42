/*
 * Turns records of five sorts into one shape that a result list can show without knowing where a
 * hit came from. The shared fields carry the words, while `kind` tells which record travels along,
 * so checking `kind` first gives typed access to it. Finds and collection items share their
 * wording and are the two that get a `thumb`.
 */
import { findImageUrl } from "../../services/find-media/find-image";
import type { Find } from "../../services/finds/find";
import type { RoomCollectionItem, RoomListItem } from "../../services/rooms/room-records";
import type { ContactThread } from "../../services/writing/threads-client";
import { countOf } from "../../words/count-of";
import { isolated } from "../../words/isolated";

/** What a search has found, with the record that it stands for. */
export type SearchHit = {
  id: string;
  title: string;
  subtitle?: string;
  /** Only what was saved has one. */
  thumb?: { findId: string; remoteUrl: string };
} & (
  | { kind: "rooms"; room: RoomListItem }
  | { kind: "collections"; category: string }
  | { kind: "chats"; thread: ContactThread }
  | { kind: "finds"; find: Find }
  | { kind: "collectionItems"; item: RoomCollectionItem }
);

export type ChatHit = Extract<SearchHit, { kind: "chats" }>;

/** A shelf of the library, as the search shows it. */
export interface SearchedCollection {
  category: string;
  /** How many saves are on it. */
  count: number;
}

/**
 * Gives undefined rather than an empty string when no text is left, so a hit without details has
 * no subtitle.
 */
const joined = (...texts: string[]) => texts.filter(Boolean).map(isolated).join(" · ") || undefined;

export const roomHit = (room: RoomListItem): SearchHit => ({
  kind: "rooms",
  id: room.id,
  title: room.name || "Room",
  subtitle: joined(room.owner_name, room.description),
  room,
});

export const collectionHit = ({ category, count }: SearchedCollection): SearchHit => ({
  kind: "collections",
  id: category,
  title: category,
  subtitle: countOf(count, "save"),
  category,
});

/**
 * The summary is trimmed before it is split, as a leading line break would otherwise make its
 * first line empty.
 */
export const threadHit = (thread: ContactThread): SearchHit => ({
  kind: "chats",
  id: thread.id,
  title: (thread.contact_name || thread.title).trim() || "Chat",
  subtitle: thread.summary.trim().split("\n")[0] || joined(thread.tone, thread.goal),
  thread,
});

export const findHit = (find: Find): SearchHit => ({
  kind: "finds",
  id: find.id,
  ...savedWords(find),
  thumb: { findId: find.id, remoteUrl: findImageUrl(find) },
  find,
});

/**
 * The hit keeps the item's own id, while `thumb.findId` points to the find behind it: item "b" of
 * find "f" has both.
 */
export const itemHit = (item: RoomCollectionItem): SearchHit => ({
  kind: "collectionItems",
  id: item.id,
  ...savedWords(item),
  thumb: { findId: item.find_id, remoteUrl: item.image_url },
  item,
});

/**
 * An empty subtitle becomes undefined because `savedRow` fills in "Saved locally" for undefined
 * alone. With only the category "Tea", title and subtitle are both "Tea".
 */
const savedWords = ({
  title,
  category,
  summary,
}: Pick<Find, "title" | "category" | "summary">) => ({
  title: title || category || "Saved",
  subtitle: summary || category || undefined,
});
