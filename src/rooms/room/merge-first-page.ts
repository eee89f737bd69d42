import type { PagedList } from "../../services/http/record-reader";

/**
 * A list whose first page was asked for anew: what was loaded after it stays. When nothing on the
 * page is known, too much has come since, and the page stands alone.
 */
export function mergeFirstPage<Item extends { id: string }>(
  shown: PagedList<Item> | undefined,
  first: PagedList<Item>,
): PagedList<Item> {
  if (!shown || first.next_cursor === null) return first;
  const known = new Map(shown.items.map(({ id }, position) => [id, position]));
  const last = [...first.items].reverse().find(({ id }) => known.has(id));
  if (!last) return first;

  const fresh = new Set(first.items.map(({ id }) => id));
  const after = shown.items.slice((known.get(last.id) ?? 0) + 1).filter(({ id }) => !fresh.has(id));
  if (after.length === 0) return first;
  return { ...first, items: [...first.items, ...after], next_cursor: shown.next_cursor };
}
