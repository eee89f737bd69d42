import type { Find } from "../../services/finds/find";
import type { Session } from "../../services/http/session";
import type { RoomCollectionItem, RoomListItem } from "../../services/rooms/room-records";
import type { ContactThread } from "../../services/writing/threads-client";
import type { SearchSource } from "../search-source";

/** A shelf of the library, as the search shows it. */
export interface SearchedCollection {
  category: string;
  /** How many saves are on it. */
  count?: number;
}

export interface SearchScreenProps extends Session {
  source: SearchSource;
  /** Its first word is the heading. */
  title?: string;
  /** What "collections" looks through. */
  collections?: readonly SearchedCollection[];
  /** What "collectionItems" looks through. */
  roomId?: string;
  collectionId?: string;
  /** The sheet has slid away. Nothing else closes it: who opened it decides what a pick leads to. */
  onBack: () => void;
  onSelectRoom?: (room: RoomListItem) => void;
  /** The user has pasted an invite, and this is its room. */
  onInviteRoom?: (room: RoomListItem, token: string) => void;
  onSelectCollection?: (name: string) => void;
  onSelectThread?: (thread: ContactThread) => void;
  onSelectFind?: (find: Find) => void;
  onSelectCollectionItem?: (item: RoomCollectionItem) => void;
}

/** Not built yet. */
export function SearchScreen(_: SearchScreenProps) {
  return null;
}
