/*
 * Pins down how `pageOf` walks a list with its own cursors: first over a list that stands still,
 * then over one that has changed between two calls.
 */
import { pageOf } from "./http";

const LIST = ["e", "d", "c", "b", "a"].map((id) => ({ id }));

test.each([
  [undefined, "ed", "d~3"],
  ["d~3", "cb", "b~1"],
  ["d", "cb", "b~1"],
  ["b", "a", null],
  ["a", "", null],
  ["gone", "", null],
])("the page before %j holds %j and goes on before %j", (before, ids, next) => {
  const page = pageOf(LIST, before, 2);
  expect(page.items.map(({ id }) => id).join("")).toBe(ids);
  expect(page).toMatchObject({ next_cursor: next, total: 5 });
});

test.each([
  ["is gone", "ecba"],
  ["is on top again", "decba"],
  ["stands under something new", "fedcba"],
  ["is followed by one less", "edcb"],
])("a list goes on where it was when the last item seen %s", (_, ids) => {
  const { next_cursor } = pageOf(LIST, undefined, 2);
  const changed = [...ids].map((id) => ({ id }));
  // The cursor is `d~3`. In `ecba` d is gone, so 4 - 3 = 1 gives the place to start, at c.
  expect(pageOf(changed, next_cursor ?? "", 2).items).toEqual([{ id: "c" }, { id: "b" }]);
});

test("a full last page ends the list", () => {
  expect(pageOf(LIST, undefined, 5).next_cursor).toBeNull();
});
