/*
 * Keeps the words for an empty result in one table keyed by source, so that a source added to
 * `SearchSource` without its own words fails type checking.
 */
import type { SearchSource } from "../search-source";

interface SearchCopy {
  missTitle: string;
  miss: string;
}

/** What each search says when it has found nothing. */
export const SEARCH_COPY: Record<SearchSource, SearchCopy> = {
  rooms: {
    missTitle: "No rooms found",
    miss: "Try another name, or paste an invite link above.",
  },
  collections: { missTitle: "No match", miss: "No collections match that name." },
  chats: { missTitle: "No match", miss: "No chats match that name." },
  finds: { missTitle: "No match", miss: "Nothing matches that search." },
  collectionItems: { missTitle: "No match", miss: "No items match that search." },
};
