import { mergeFirstPage } from "./merge-first-page";

const listOf = (ids: string, next_cursor: string | null = null) => ({
  items: [...ids].map((id) => ({ id })),
  next_cursor,
  total: 9,
});
const idsOf = (list: ReturnType<typeof listOf> | undefined) =>
  `${list?.items.map(({ id }) => id).join("")} ${list?.next_cursor}`;

test.each([
  ["nothing new", "abcdef", "abc", "abcdef 2"],
  ["two new ones", "abcdef", "xya", "xyabcdef 2"],
  ["an old one that has moved up", "abcdef", "eab", "eabcdf 2"],
  ["one that is gone", "abcdef", "acd", "acdef 2"],
  ["more than a page of new ones", "abcdef", "xyz", "xyz 1"],
])("with %s the first page joins what was loaded", (_, shown, first, merged) => {
  expect(idsOf(mergeFirstPage(listOf(shown, "2"), listOf(first, "1")))).toBe(merged);
});

test("a first page that is the last one is all there is", () => {
  expect(idsOf(mergeFirstPage(listOf("abcdef", "2"), listOf("ab")))).toBe("ab null");
  expect(idsOf(mergeFirstPage(undefined, listOf("ab", "1")))).toBe("ab 1");
});
