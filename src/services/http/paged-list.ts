import { recordOf } from "./json-record";

/** One page of a list. The next one is asked for with the cursor; null on the last page. */
export interface PagedList<Item> {
  items: Item[];
  next_cursor: string | null;
  total: number;
}

export function readPagedList<Item>(answer: unknown): PagedList<Item> {
  const { items, next_cursor, total } = recordOf(answer);
  return {
    items: Array.isArray(items) ? items : [],
    next_cursor: typeof next_cursor === "string" ? next_cursor : null,
    total: typeof total === "number" ? total : 0,
  };
}

/** Some lists come bare, some as the items of a page; anything else counts as an empty one. */
export const readList = <Item>(answer: unknown): Item[] =>
  Array.isArray(answer) ? answer : readPagedList<Item>(answer).items;
