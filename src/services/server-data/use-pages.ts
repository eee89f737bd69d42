import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { useOnScreen } from "../../ui/on-screen";
import { isRefusal } from "../http/api-error";
import { failureText } from "../http/failure-text";
import type { PagedList } from "../http/record-reader";
import { changeKept, type ServerKey } from "./changes";
import { beginList, type LoadedList, longerList, renewList } from "./loaded-list";
import { withNews } from "./news";
import { serverData, untilAnswered } from "./server-data";
import { useAnswer, type When } from "./use-answer";

interface PagesOptions<Item> extends Omit<When, "refetchInterval"> {
  /** A function decides by the first page, which is all that is asked for while that stays the same. */
  refetchInterval?: number | false | ((newest: readonly Item[]) => number | false);
  queryKey: ServerKey;
  fetchPage: (before: string | null) => Promise<PagedList<Item>>;
  /** For failures that say nothing a user could read. */
  failed: { first: string; next: string };
}

/** One and the same, so that what is worked out from it can be kept. */
const NO_ITEMS: never[] = [];

/** What the first page has brought. */
const newestOf = <Item>(list?: LoadedList<Item>): readonly Item[] =>
  list?.items.slice(0, list.newest) ?? NO_ITEMS;

/** A list that the server gives page by page, and that stays as long as it was loaded. */
export function usePages<Item extends { id: string }>(options: PagesOptions<Item>) {
  const { queryKey, fetchPage, failed, refetchInterval, ...when } = options;
  const nextKey = [...queryKey, "after"];
  const beginsAnew = useRef(false);
  const list = useAnswer({
    ...when,
    refetchInterval:
      typeof refetchInterval === "function"
        ? ({ state }) => refetchInterval(newestOf(state.data))
        : refetchInterval,
    queryKey,
    async ask() {
      const isAnew = beginsAnew.current;
      beginsAnew.current = false;
      if (isAnew) return beginList(await fetchPage(null));
      const shown = () => {
        const { data: list, isInvalidated = false } =
          serverData.getQueryState<LoadedList<Item>>(queryKey) ?? {};
        // Who waits for the next page gets it with the others: it was asked for behind the old ones.
        const isGrowing = serverData.isFetching({ queryKey: nextKey }) > 0;
        const wanted = (list?.pages ?? 1) + Number(isGrowing);
        return { list, wanted, hasChanged: isInvalidated };
      };
      return renewList(fetchPage, shown);
    },
    failed: failed.first,
  });

  const isOnScreen = useOnScreen();
  const cursor = list.answer?.next_cursor ?? null;
  const next = useQuery(
    {
      // What failed is forgotten with the screen, and once the list ends elsewhere.
      gcTime: 0,
      queryKey: [...nextKey, cursor],
      // The first time it is asked for by the list, and then until it comes.
      enabled: ({ state }) => state.status === "error",
      // Not beneath other pages, nor where the server has said no.
      refetchInterval: (asked) =>
        isOnScreen && !isRefusal(asked.state.error) ? untilAnswered(asked) : false,
      async queryFn({ signal }) {
        const page = await withNews(queryKey, () => fetchPage(cursor));
        if (!signal.aborted) {
          changeKept<LoadedList<Item>>(queryKey, (list) =>
            list.next_cursor === cursor ? longerList(list, page) : list,
          );
        }
        return null;
      },
    },
    serverData,
  );
  const loadNext = () => next.refetch({ cancelRefetch: false });
  const errorBelow = (shown?: readonly unknown[]): string =>
    next.error ? failureText(next.error, failed.next) : list.errorBelow(shown);

  return {
    items: list.answer?.items ?? NO_ITEMS,
    /** How many the server counts, loaded or not. */
    total: list.answer?.total ?? 0,
    error: errorBelow(list.answer?.items),
    /** The same where only a part of them is listed: it goes by what is. */
    errorBelow,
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
      void serverData.resetQueries({ queryKey: nextKey });
      await list.reload();
    },
    /** For reaching the end of the list: a page that failed waits for `tryAgain`. */
    loadMore() {
      if (cursor !== null && !next.error) void loadNext();
    },
    /** Asks once more for what failed. */
    tryAgain: (): Promise<unknown> => (next.error ? loadNext() : list.reload()),
  };
}
