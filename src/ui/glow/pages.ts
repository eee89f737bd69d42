/** A list as a screen loads it. One that comes whole leaves out what is about further pages. */
export interface Pages<Item> {
  items: readonly Item[];
  /** Why the last load has failed, if who sees these items is to know; else "". What came before it stays there. */
  errorBelow: (shown: readonly Item[]) => string;
  /** Nothing has come yet. */
  isFirstLoad: boolean;
  /** Settles with the answer. */
  reload: () => Promise<unknown>;
  /** Asks once more for what failed: the whole list, unless told otherwise. */
  tryAgain?: () => Promise<unknown>;
  hasMore?: boolean;
  isLoadingMore?: boolean;
  loadMore?: () => unknown;
}
