import { beginList, type LoadedList, longerList, renewList } from "./loaded-list";

interface Item {
  id: string;
}

/** A page for each word, and each item a letter. */
const pagesOf = (words: string) =>
  words.split(" ").map((letters, at, { length }) => ({
    items: [...letters].map((id): Item => ({ id })),
    next_cursor: at + 1 < length ? String(at + 1) : null,
    total: words.replace(/ /g, "").length,
  }));

function loaded(words: string): LoadedList<Item> {
  const [first, ...later] = pagesOf(words);
  if (!first) throw new Error("No page");
  return later.reduce(longerList<Item>, beginList(first));
}

const MANY = "ab ".repeat(21).trim();

test.each([
  ["nothing else", "ab cd ef", "ab cd ef", { wanted: 2 }, "abcdef", 1],
  ["another first page", "ab cd ef", "ea bc df", { wanted: 2 }, "eabc", 2],
  ["a page more, which somebody waits for", "ab cd", "ba cd ef", { wanted: 3 }, "bacdef", 3],
  ["a shorter list", "ab cd ef", "ac", { wanted: 3 }, "ac", 1],
  ["a change behind the first page", "ab cd", "ab dc", { wanted: 2, hasChanged: true }, "abdc", 2],
  ["another first page of very many", MANY, `x ${MANY}`, { wanted: 21 }, "x", 1],
])("with %s the list is as the server has it", async (_, old, now, state, shows, asked) => {
  const pages = pagesOf(now);
  const fetchPage = jest.fn(async (before: string | null) => {
    const page = pages[Number(before)];
    if (!page) throw new Error("No page");
    return page;
  });
  const list = await renewList(fetchPage, () => ({
    list: loaded(old),
    hasChanged: false,
    ...state,
  }));
  expect(list.items.map(({ id }) => id).join("")).toBe(shows);
  expect(fetchPage).toHaveBeenCalledTimes(asked);
});
