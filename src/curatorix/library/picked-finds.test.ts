import { readFind } from "../../services/finds/find";
import { type PickedFinds, toggleAllPicked, togglePicked } from "./picked-finds";

const finds = (ids: string) => [...ids].map((id) => readFind({ id }));
const idsOf = (picked: PickedFinds) => picked.map(({ id }) => id).join("");

test.each([
  ["", "abc", "abc"],
  ["xb", "abc", "xbac"],
  ["xcab", "abc", "x"],
  ["x", "", "x"],
])("with %j chosen, all of %j leads to %j", (picked, listed, next) => {
  expect(idsOf(toggleAllPicked(finds(picked), finds(listed)))).toBe(next);
});

test("one press chooses a find, the next leaves it", () => {
  const [b] = finds("b");
  const picked = togglePicked(finds("a"), b);
  expect(idsOf(picked)).toBe("ab");
  expect(idsOf(togglePicked(picked, b))).toBe("a");
});
