import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { failureText } from "../http/failure-text";
import type { PagedList } from "../http/record-reader";
import type { ServerKey } from "./changes";
import { appendPage, mergeFirstPage } from "./merge-first-page";
import { serverData } from "./server-data";
import { useAnswer, type When } from "./use-answer";

interface PagesOptions<Item> extends When {
  queryKey: ServerKey;
  fetchPage: (before: string | null) => Promise<PagedList<Item>>;
  /** For failures that say nothing a user could read. */
  failed: { first: string; next: string };
}

/** One and the same, so that what is worked out from it can be kept. */
const NO_ITEMS: never[] = [];

/** A list that the server gives page by page. Only its first page is ever asked for again. */
export function usePages<Item extends { id: string }>(options: PagesOptions<Item>) {
  const { queryKey, fetchPage, failed, ...when } = options;
  const beginsAnew = useRef(false);
  const list = useAnswer({
    ...when,
    queryKey,
    async ask() {
      const isAnew = beginsAnew.current;
      beginsAnew.current = false;
      const first = await fetchPage(null);
      const shown = serverData.getQueryData<PagedList<Item>>(queryKey);
      return isAnew ? first : mergeFirstPage(shown, first);
    },
    failed: failed.first,
  });

  const cursor = list.answer?.next_cursor ?? null;
  const next = useQuery(
    {
      // Kept as long as the list: a page that failed in an old one waits for nobody.
      ...when,
      queryKey: [...queryKey, "after", cursor],
      enabled: false,
      async queryFn() {
        const page = await fetchPage(cursor);
        serverData.setQueryData<PagedList<Item>>(queryKey, (shown) =>
          appendPage(shown, cursor, page),
        );
        return null;
      },
    },
    serverData,
  );
  const loadNext = () => void next.refetch({ cancelRefetch: false });

  return {
    items: list.answer?.items ?? NO_ITEMS,
    /** How many the server counts, loaded or not. */
    total: list.answer?.total ?? 0,
    error: next.error ? failureText(next.error, failed.next) : list.error,
    isFirstLoad: list.isFirstLoad,
    /** The first page is on its way, for whatever reason. */
    get isLoading() {
      return list.isLoading;
    },
    isLoadingMore: next.isFetching,
    hasMore: cursor !== null,
    /** Begins anew with the first page. */
    async reload() {
      beginsAnew.current = true;
      void serverData.resetQueries({ queryKey: [...queryKey, "after"] });
      await list.reload();
    },
    /** For reaching the end of the list: a page that failed waits for `tryAgain`. */
    loadMore() {
      if (cursor !== null && !next.error) loadNext();
    },
    /** Asks once more for what failed. */
    tryAgain() {
      if (next.error) loadNext();
      else void list.reload();
    },
  };
}
