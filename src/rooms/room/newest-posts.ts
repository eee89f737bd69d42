import type { PagedList } from "../../services/http/record-reader";
import { appendPage, mergeFirstPage } from "../../services/server-data/merge-first-page";

/** A gap longer than these isn't closed: the thread begins anew at its end. */
const MOST_PAGES = 10;

/**
 * The newest messages, page by page, until they reach those that are listed. After a pause more than
 * one page can be new, and nobody could load what lies between.
 */
export async function newestPosts<Post extends { id: string }>(
  listed: readonly Post[],
  fetchPage: (before: string | null) => Promise<PagedList<Post>>,
): Promise<PagedList<Post>> {
  const known = new Set(listed.map(({ id }) => id));
  let newest = await fetchPage(null);
  for (let pages = 1; pages < MOST_PAGES && known.size > 0; pages++) {
    const before = newest.next_cursor;
    if (before === null || newest.items.some(({ id }) => known.has(id))) break;
    newest = appendPage(newest, before, await fetchPage(before)) ?? newest;
  }
  return newest;
}

/** The same list as before when no message is new, so that nothing is drawn for it. */
export function mergeNewestPage<Post extends { id: string }>(
  listed: PagedList<Post>,
  newest: PagedList<Post>,
): PagedList<Post> {
  const known = new Set(listed.items.map(({ id }) => id));
  return newest.items.every(({ id }) => known.has(id)) ? listed : mergeFirstPage(listed, newest);
}
