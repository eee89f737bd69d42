import { allItems, walkPages } from "./walk-pages";

/** Gives these pages in turn: in "ab>1" two items, and the cursor of the next one. */
const served = (pages: string) => {
  const asked: (string | null)[] = [];
  const fetchPage = async (cursor: string | null) => {
    const [items = "", next_cursor = null] = pages.split(" ")[asked.length]?.split(">") ?? [];
    asked.push(cursor);
    return { items: [...items], next_cursor, total: 9 };
  };
  return { asked, fetchPage };
};

const endless = Array.from({ length: 99 }, (_, page) => `x>${page}`).join(" ");

test.each([
  ["the last page", "ab>1 c>2 d", "abcd"],
  ["an empty page", "ab>1 >2 d", "ab"],
  ["a cursor that was there before", "a>1 b>2 c>1 d", "abc"],
  ["the fortieth page", endless, "x".repeat(40)],
])("all items are those up to %s", async (_, pages, items) => {
  expect((await allItems(served(pages).fetchPage)).join("")).toBe(items);
});

test("a walk ends at the page that is enough, which says how to go on", async () => {
  const { asked, fetchPage } = served("ab>2 >3 c>4 d");
  const page = await walkPages(fetchPage, ({ items }) => items.includes("c"), { start: "1" });
  expect(page).toMatchObject({ items: ["c"], next_cursor: "4" });
  expect(asked).toEqual(["1", "2", "3"]);
});

test("a walk that finds nothing offers no further page", async () => {
  const { asked, fetchPage } = served(endless);
  expect(await walkPages(fetchPage, () => false, { most: 3 })).toMatchObject({ next_cursor: null });
  expect(asked).toEqual([null, "0", "1"]);
});
