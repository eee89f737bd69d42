import { useEffect, useEffectEvent, useRef, useState } from "react";
import { walkPages } from "../../services/http/walk-pages";
import type { ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import { useSettled } from "../../ui/use-settled";
import { fetchHits, type Searched } from "./fetch-hits";

/** How long the user doesn't type before the text is searched. */
const PAUSE_MS = 400;

/** One search: what the user types, and what it finds. An empty text finds whatever there is. */
export function useSearchController(searched: Searched) {
  const [query, setQuery] = useState("");
  const typed = query.trim();
  const settled = useSettled(typed, PAUSE_MS);

  const wanted = useRef<string | null>(null);
  useEffect(() => {
    wanted.current = settled;
    return () => {
      wanted.current = null;
    };
  }, [settled]);

  const pages = usePages({
    queryKey: [...keyOf(searched), settled],
    fetchPage(start) {
      const fetchPage = (cursor: string | null) => fetchHits(searched, settled, cursor);
      if (start === null) return fetchPage(null);
      // Goes on to one that has a hit on it: a list to which nothing is added never asks for another.
      const isEnough = ({ items }: { items: unknown[] }) =>
        items.length > 0 || wanted.current !== settled;
      return walkPages(fetchPage, isEnough, { start });
    },
    failed: { first: "Could not search", next: "Could not load more" },
    // The same text is searched anew the next time.
    gcTime: 0,
  });

  // Some lists are matched on the phone, page by page: what is meant may stand on the last one.
  const isToGoOn = typed !== "" && pages.items.length === 0 && pages.hasMore && !pages.error;
  const { isLoadingMore } = pages;
  const goOn = useEffectEvent(pages.loadMore);
  useEffect(() => {
    if (isToGoOn && !isLoadingMore) goOn();
  }, [isToGoOn, isLoadingMore]);

  // What the text before has found stays until there is an answer to this one.
  const [found, setFound] = useState({ q: settled, hits: pages.items });
  if (!pages.isFirstLoad && (pages.items !== found.hits || settled !== found.q)) {
    setFound({ q: settled, hits: pages.items });
  }

  const isSearching = typed !== settled || pages.isLoading || isToGoOn;
  return {
    query,
    setQuery,
    /** What is searched for, and what the hits were found by. */
    settled,
    foundBy: found.q,
    /** From the first keystroke to the answer. */
    isSearching,
    pages: {
      ...pages,
      items: found.hits,
      isFirstLoad: isSearching && found.hits.length === 0,
    },
  };
}

const keyOf = ({ deviceKey, source, roomId = "", collectionId = "" }: Searched): ServerKey => [
  deviceKey,
  "search",
  source,
  roomId,
  collectionId,
];

export type Search = ReturnType<typeof useSearchController>;
