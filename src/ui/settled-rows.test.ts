import { withStaying } from "./settled-rows";

test.each<[string, string, string, string]>([
  ["a b c", "a c", "b", "a b c"],
  ["a b c", "c", "a b", "a b c"],
  ["a b c", "", "a b c", "a b c"],
  // What went by itself goes.
  ["a b c", "a c", "", "a c"],
  ["a b c", "new c", "b", "b new c"],
  ["a b c", "new a c", "b", "new a b c"],
  ["a b", "b a", "b", "b a"],
])("rows %j, then %j: with %j at their end it is %j", (before, now, ended, shown) => {
  const rows = (text: string) =>
    text
      .split(" ")
      .filter(Boolean)
      .map((id) => ({ id }));
  const stays = ({ id }: { id: string }) => ended.includes(id);
  const known = rows(before);
  const settled = withStaying(known, rows(now), "id", stays);
  expect(settled).toEqual(rows(shown));
  // What became of a row is known of the one that was pressed.
  for (const row of known.filter(stays)) expect(settled).toContain(row);
});
