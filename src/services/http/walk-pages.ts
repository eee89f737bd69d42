import type { PagedList } from "./record-reader";

type FetchPage<Page> = (cursor: string | null) => Promise<Page>;

/** Ends a walk through a server that always offers another page. */
const MOST_PAGES = 40;

/**
 * Asks for page after page, until one is enough. Gives the last one that came; it has no cursor when
 * there is nowhere to go on to.
 */
export async function walkPages<Page extends PagedList<unknown>>(
  fetchPage: FetchPage<Page>,
  isEnough: (page: Page) => boolean,
  { start = null, most = MOST_PAGES }: { start?: string | null; most?: number } = {},
): Promise<Page> {
  const asked = new Set([start]);
  let page = await fetchPage(start);
  while (page.next_cursor !== null && !isEnough(page)) {
    if (asked.size >= most || asked.has(page.next_cursor)) return { ...page, next_cursor: null };
    asked.add(page.next_cursor);
    page = await fetchPage(page.next_cursor);
  }
  return page;
}

/** What stands on all pages, up to an empty one. */
export async function allItems<Item>(
  fetchPage: FetchPage<PagedList<Item>>,
  most = MOST_PAGES,
): Promise<Item[]> {
  const all: Item[] = [];
  const takePage: FetchPage<PagedList<Item>> = async (cursor) => {
    const page = await fetchPage(cursor);
    all.push(...page.items);
    return page;
  };
  await walkPages(takePage, ({ items }) => items.length === 0, { most });
  return all;
}
