import { listFinds } from "../../services/finds/finds-client";
import type { PagedList } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { listRoomCollectionItems } from "../../services/rooms/room-collections-client";
import { peekRoomInvite } from "../../services/rooms/room-invites-client";
import { listRooms, searchRooms } from "../../services/rooms/rooms-client";
import { fetchThreads } from "../../services/writing/threads-client";
import { isFoundBy } from "../../words/is-found-by";
import type { SearchSource } from "../search-source";
import { looksLikeInvite } from "./looks-like-invite";
import {
  collectionHit,
  findHit,
  itemHit,
  roomHit,
  type SearchedCollection,
  type SearchHit,
  threadHit,
} from "./search-hit";

/** What is looked through. */
export interface Searched extends Session {
  source: SearchSource;
  /** For "collections". They may still be on their way when the search opens. */
  loadCollections?: () => Promise<readonly SearchedCollection[]>;
  /** Both for "collectionItems". */
  roomId?: string;
  collectionId?: string;
}

/**
 * A page of what a text finds.
 *
 * @param q without blanks around it; empty for whatever there is
 * @param cursor of the page before; null for the first
 */
export async function fetchHits(
  searched: Searched,
  q: string,
  cursor: string | null,
): Promise<PagedList<SearchHit>> {
  const { apiBaseUrl, deviceKey, source, roomId = "", collectionId = "" } = searched;
  const session = { apiBaseUrl, deviceKey };
  switch (source) {
    case "rooms": {
      // An invite finds its own room alone.
      const token = looksLikeInvite(q);
      if (token) return onePage([roomHit(await peekRoomInvite(session, token))]);
      if (q) return onePage((await searchRooms(session, q)).map(roomHit));
      return hitsOf(await listRooms(session, cursor), roomHit);
    }
    case "collections": {
      const collections = (await searched.loadCollections?.()) ?? [];
      return onePage(
        collections.filter(({ category }) => isFoundBy(q, category)).map(collectionHit),
      );
    }
    case "chats":
      return hitsOf(await fetchThreads(session, cursor), threadHit, ({ contact_name, title }) =>
        isFoundBy(q, contact_name, title),
      );
    case "finds":
      return hitsOf(await listFinds(session, { q, before: cursor }), findHit);
    case "collectionItems":
      return hitsOf(
        await listRoomCollectionItems(session, roomId, collectionId, cursor),
        itemHit,
        ({ title, summary, category }) => isFoundBy(q, title, summary, category),
      );
  }
}

const onePage = (items: SearchHit[]): PagedList<SearchHit> => ({
  items,
  next_cursor: null,
  total: items.length,
});

/** The server's page as hits, of those of its records that pass. */
const hitsOf = <Item>(
  page: PagedList<Item>,
  hitOf: (item: Item) => SearchHit,
  passes: (item: Item) => boolean = () => true,
): PagedList<SearchHit> => ({ ...page, items: page.items.filter(passes).map(hitOf) });
