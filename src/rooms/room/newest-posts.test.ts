import type { PagedList } from "../../services/http/record-reader";
import { mergeNewestPage, newestPosts } from "./newest-posts";

interface Post {
  id: string;
  likes?: number;
}

/** Posts from the highest number down, in pages of three. */
const postsFrom = (newest: number) => async (before: string | null) => {
  const first = before === null ? newest : Number(before) - 1;
  const numbers = [first, first - 1, first - 2].filter((number) => number > 0);
  const last = numbers.at(-1) ?? 1;
  return listOf(numbers, last > 1 ? String(last) : null);
};
const listOf = (numbers: number[], next_cursor: string | null): PagedList<Post> => ({
  items: numbers.map((number) => ({ id: String(number) })),
  next_cursor,
  total: 0,
});
const numbersOf = ({ items }: PagedList<Post>) => items.map(({ id }) => Number(id));

test.each([
  ["a new room's first posts", [], 5, [5, 4, 3], "3"],
  ["one new post", [8, 7, 6], 9, [9, 8, 7, 6], "6"],
  ["as many as fill a few pages", [8, 7, 6], 15, [15, 14, 13, 12, 11, 10, 9, 8, 7, 6], "6"],
  ["far too many", [8, 7, 6], 99, Array.from({ length: 30 }, (_, index) => 99 - index), "70"],
])("%s", async (_, known, newest, expected, cursor) => {
  const listed = listOf(known, known.length > 0 ? "6" : null);
  const merged = mergeNewestPage(listed, await newestPosts(listed.items, postsFrom(newest)));
  expect([numbersOf(merged), merged.next_cursor]).toEqual([expected, cursor]);
});

test("only new and changed posts are others than before", () => {
  const listed = listOf([3, 2, 1], null);
  const [third, , first] = listed.items;
  const page = { ...listed, next_cursor: "2" };
  expect(mergeNewestPage(listed, { ...page, items: [{ id: "3" }, { id: "2" }] })).toBe(listed);
  const liked = { id: "2", likes: 1 };
  expect(mergeNewestPage(listed, { ...page, items: [{ id: "3" }, liked] }).items).toEqual([
    third,
    liked,
    first,
  ]);
  const merged = mergeNewestPage(listed, { ...page, items: [{ id: "4" }, { id: "3" }, liked] });
  expect(numbersOf(merged)).toEqual([4, 3, 2, 1]);
  expect(merged.items[1]).toBe(third);
});

test.each([
  ["the newest", [6, 5, 4, 3, 2, 1], [5, 4, 3], "3", [5, 4, 3, 2, 1]],
  ["one between others", [6, 5, 4, 3, 2, 1], [6, 4, 3], "3", [6, 4, 3, 2, 1]],
  ["the very first", [2, 1], [2], null, [2]],
  ["the only one", [1], [], null, []],
])("a post that is gone leaves the list: %s", (_, shown, page, cursor, left) => {
  expect(numbersOf(mergeNewestPage(listOf(shown, null), listOf(page, cursor)))).toEqual(left);
});
