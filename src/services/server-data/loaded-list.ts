import type { PagedList } from "../http/record-reader";
import { appendPage } from "./append-page";

/** A list as far as it is loaded. */
export interface LoadedList<Item> extends PagedList<Item> {
  pages: number;
  /** How many items the first page has brought. */
  newest: number;
}

type FetchPage<Item> = (before: string | null) => Promise<PagedList<Item>>;

/** Nobody waits until more have come again: a longer list begins anew. */
const MOST_PAGES = 20;

export const beginList = <Item>(first: PagedList<Item>): LoadedList<Item> => ({
  ...first,
  pages: 1,
  newest: first.items.length,
});

/** The list with the page that its cursor leads to. */
export const longerList = <Item extends { id: string }>(
  list: LoadedList<Item>,
  page: PagedList<Item>,
): LoadedList<Item> => ({
  ...list,
  ...appendPage(list, list.next_cursor, page),
  pages: list.pages + 1,
});

/** The later pages have changed as well, unless a list still begins with its first one. */
const beginsWith = <Item>({ items, total }: LoadedList<Item>, first: PagedList<Item>): boolean =>
  total === first.total &&
  JSON.stringify(items.slice(0, first.items.length)) === JSON.stringify(first.items);

/**
 * A list that is shown, as the server has it now. Items move between the pages: when the first one
 * comes back other than it was, or something in the list is known to have changed, all are asked for,
 * one after the other. `shown` tells what is loaded by then, and how many pages are wanted.
 */
export async function renewList<Item extends { id: string }>(
  fetchPage: FetchPage<Item>,
  shown: () => { list?: LoadedList<Item>; wanted: number; hasChanged: boolean },
): Promise<LoadedList<Item>> {
  const first = await fetchPage(null);
  let renewed = beginList(first);
  const { list, wanted, hasChanged } = shown();
  if (list && !hasChanged && beginsWith(list, first)) return list;
  if (wanted > MOST_PAGES) return renewed;
  while (renewed.next_cursor !== null && renewed.pages < shown().wanted) {
    renewed = longerList(renewed, await fetchPage(renewed.next_cursor));
  }
  return renewed;
}
