/** One page of a list. The next one is asked for with the cursor; null on the last page. */
export interface PagedList<Item> {
  items: Item[];
  next_cursor: string | null;
  total: number;
}

export function readPagedList<Item>(answer: Partial<PagedList<Item>> | null): PagedList<Item> {
  const { items, next_cursor, total } = answer ?? {};
  return {
    items: Array.isArray(items) ? items : [],
    next_cursor: typeof next_cursor === "string" ? next_cursor : null,
    total: typeof total === "number" ? total : 0,
  };
}
