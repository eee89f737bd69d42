import type { FindsPage } from "../../services/finds/finds-client";

type Library = Pick<FindsPage, "items" | "shelves">;

/** The library once a shelf has got another name; with "" it has gone, and the saves in it as well. */
export function withShelfNamed<Page extends Library>(
  page: Page,
  shelf: string,
  name: string,
): Page {
  const isTaken = name !== shelf && page.shelves.some(({ category }) => category === name);
  const named = <Entry extends { category: string }>(entries: Entry[], keeps: boolean): Entry[] =>
    entries.flatMap((entry) => {
      if (entry.category !== shelf) return [entry];
      return keeps ? [{ ...entry, category: name }] : [];
    });
  return {
    ...page,
    items: named(page.items, name !== ""),
    // Two shelves of one name have become one.
    shelves: named(page.shelves, name !== "" && !isTaken),
  };
}
