import type { PagedList } from "../http/record-reader";

/** A list with its next page, unless it has begun anew since that was asked for. */
export function appendPage<Item extends { id: string }>(
  shown: PagedList<Item>,
  cursor: string | null,
  next: PagedList<Item>,
): PagedList<Item> {
  if (shown.next_cursor !== cursor) return shown;
  const listed = new Set(shown.items.map(({ id }) => id));
  const added = next.items.filter(({ id }) => !listed.has(id));
  return { ...shown, items: [...shown.items, ...added], next_cursor: next.next_cursor };
}
