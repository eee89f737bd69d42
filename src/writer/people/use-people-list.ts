import { useMemo, useState } from "react";
import type { CapturedChats } from "./captured-chats";
import { findPeople, peopleOf } from "./people";

/** As many as stand side by side. */
const FIRST_ROW = 2;

/** The people of a page: a first row, all of them, or those that a search finds. */
export function usePeopleList(chats: CapturedChats) {
  const [query, setQuery] = useState("");
  const [showsAll, setShowsAll] = useState(false);
  const people = useMemo(() => peopleOf(chats.items), [chats.items]);
  const isSearching = query.trim() !== "";
  const found = findPeople(people, query);
  const shown = showsAll || isSearching ? found : found.slice(0, FIRST_ROW);
  const leavesOut = shown.length < found.length;
  return {
    query,
    setQuery,
    isSearching,
    /** Null when nobody is left out. */
    showAll: leavesOut ? () => setShowsAll(true) : null,
    pages: {
      ...chats,
      items: shown,
      hasMore: chats.hasMore && !isSearching && !leavesOut,
      loadMore() {
        setShowsAll(true);
        chats.loadMore();
      },
    },
  };
}
