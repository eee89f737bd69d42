import { appendPage } from "./append-page";

const page = (next_cursor: string | null, ...ids: string[]) => ({
  items: ids.map((id) => ({ id })),
  next_cursor,
  total: 9,
});

test("a next page joins only the list that it goes on from, and brings nothing twice", () => {
  const shown = page("1", "a", "b");
  expect(appendPage(shown, "1", page("2", "b", "c"))).toEqual(page("2", "a", "b", "c"));
  expect(appendPage(shown, "0", page("2", "c"))).toBe(shown);
});
