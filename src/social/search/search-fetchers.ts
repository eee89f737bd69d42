/** Where a search looks, and how: each of these asks for one page of hits at a time. */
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

export interface SearchRequest {
  /** Without blanks around it; empty for whatever there is. */
  q: string;
  /** Of the page before; null for the first. */
  cursor: string | null;
}

export type SearchFetcher = (request: SearchRequest) => Promise<PagedList<SearchHit>>;

type LoadCollections = () => Promise<readonly SearchedCollection[]>;

/** What is looked through. */
export interface Searched extends Session {
  source: SearchSource;
  /** For "collections". They may still be on their way when the search opens. */
  loadCollections?: LoadCollections;
  /** Both for "collectionItems". */
  roomId?: string;
  collectionId?: string;
}

export function fetcherOf(searched: Searched): SearchFetcher {
  const { apiBaseUrl, deviceKey, source } = searched;
  const { loadCollections = async () => [], roomId = "", collectionId = "" } = searched;
  const session = { apiBaseUrl, deviceKey };
  switch (source) {
    case "rooms":
      return createRoomsFetcher(session);
    case "collections":
      return createCollectionsFetcher(loadCollections);
    case "chats":
      return createChatsFetcher(session);
    case "finds":
      return createFindsFetcher(session);
    case "collectionItems":
      return createCollectionItemsFetcher(session, roomId, collectionId);
  }
}

/** An invite finds its own room alone. */
const createRoomsFetcher =
  (session: Session): SearchFetcher =>
  async ({ q, cursor }) => {
    const token = looksLikeInvite(q);
    if (token) return onePage([roomHit(await peekRoomInvite(session, token))]);
    if (q) return onePage((await searchRooms(session, q)).map(roomHit));
    return hitsOf(await listRooms(session, cursor), roomHit);
  };

const createCollectionsFetcher =
  (loadCollections: LoadCollections): SearchFetcher =>
  async ({ q }) =>
    onePage(
      (await loadCollections()).filter(({ category }) => isFoundBy(q, category)).map(collectionHit),
    );

const createChatsFetcher =
  (session: Session): SearchFetcher =>
  async ({ q, cursor }) =>
    hitsOf(await fetchThreads(session, cursor), threadHit, ({ contact_name, title }) =>
      isFoundBy(q, contact_name, title),
    );

const createFindsFetcher =
  (session: Session): SearchFetcher =>
  async ({ q, cursor }) =>
    hitsOf(await listFinds(session, { q, before: cursor }), findHit);

const createCollectionItemsFetcher =
  (session: Session, roomId: string, collectionId: string): SearchFetcher =>
  async ({ q, cursor }) =>
    hitsOf(
      await listRoomCollectionItems(session, roomId, collectionId, cursor),
      itemHit,
      ({ title, summary, category }) => isFoundBy(q, title, summary, category),
    );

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
