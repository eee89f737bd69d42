import { isSameList } from "../../platform/is-same-list";
import type { PagedList } from "../../services/http/record-reader";
import { withSaid } from "../../services/sayings";
import { appendPage } from "../../services/server-data/append-page";
import { mergeFirstPage } from "./merge-first-page";

/** A gap longer than these isn't closed: the thread begins anew at its end. */
const MOST_PAGES = 10;

/**
 * The newest messages, page by page, until they reach those that are listed. After a pause more than
 * one page can be new, and nobody could load what lies between.
 */
export async function newestPosts<Post extends { id: string }>(
  listed: readonly { id: string }[],
  fetchPage: (before: string | null) => Promise<PagedList<Post>>,
): Promise<PagedList<Post>> {
  const known = new Set(listed.map(({ id }) => id));
  let newest = await fetchPage(null);
  for (let pages = 1; pages < MOST_PAGES && known.size > 0; pages++) {
    const before = newest.next_cursor;
    if (before === null || newest.items.some(({ id }) => known.has(id))) break;
    newest = appendPage(newest, before, await fetchPage(before));
  }
  return newest;
}

/**
 * The list with the newest messages as they are now, and with those that were just said and are missing there. Without
 * a change it is the same one, and so is every post that hasn't changed: only the others are drawn.
 */
export function mergeNewestPage<Post extends { id: string }>(
  listed: PagedList<Post>,
  newest: PagedList<Post>,
  said: readonly Post[] = [],
): PagedList<Post> {
  const known = new Map(listed.items.map((post) => [post.id, post]));
  const items = newest.items.map((post) => {
    const before = known.get(post.id);
    return before && JSON.stringify(before) === JSON.stringify(post) ? before : post;
  });
  const merged = mergeFirstPage(listed, { ...newest, items });
  const all = withSaid(merged.items, said);
  return isSameList(all, listed.items) ? listed : { ...merged, items: all };
}
