import { pageOf } from "./http";

const LIST = ["e", "d", "c", "b", "a"].map((id) => ({ id }));

test.each([
  [undefined, "ed", "d"],
  ["d", "cb", "b"],
  ["b", "a", null],
  ["a", "", null],
  ["gone", "", null],
])("the page before %j holds %j and goes on before %j", (before, ids, next) => {
  const page = pageOf(LIST, before, 2);
  expect(page.items.map(({ id }) => id).join("")).toBe(ids);
  expect(page).toMatchObject({ next_cursor: next, total: 5 });
});

test("a full last page ends the list", () => {
  expect(pageOf(LIST, undefined, 5).next_cursor).toBeNull();
});
