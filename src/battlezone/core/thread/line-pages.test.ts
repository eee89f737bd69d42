/*
 * Checks that page borders stay put while a thread grows, and that an offset finds its page.
 */
import { linePages, pageAt } from "./line-pages";

const lines = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, place) => ({ id: from + place }));
const cut = (from: number, to: number, fromId: number) =>
  linePages(lines(from, to), fromId).map((page) => [page.id, page.lines.length]);

test.each([
  ["nothing", 1, 0, 0, []],
  ["a chat as it opens", 71, 100, 71, [[71, 30]]],
  [
    "one that has grown at both ends",
    41,
    105,
    71,
    [
      [41, 30],
      [71, 30],
      [101, 5],
    ],
  ],
  [
    "one whose first page is short",
    31,
    100,
    71,
    [
      [31, 10],
      [41, 30],
      [71, 30],
    ],
  ],
])("%s keeps its pages whole", (_, from, to, fromId, pages) =>
  expect(cut(from, to, fromId)).toEqual(pages),
);

// Page 1 was drawn 990 high and the gap adds 10, so 999 still belongs to it and 1000 to page 31.
// An offset past the end gives the last page.
test("a page is found by the heights that were drawn", () => {
  const pages = linePages(lines(1, 90), 1);
  const heights = new Map([[1, 990]]);
  expect([0, 999, 1000, 99_999].map((at) => pageAt(pages, heights, at)?.id)).toEqual([
    1, 1, 31, 61,
  ]);
});
