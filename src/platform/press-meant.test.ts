import { isMeant, type Press, wordsOf } from "./press-meant";

const [first, second] = [{}, {}];
const LAST: Press = { button: first, x: 200, y: 700, at: 1000 };

test.each<[string, Partial<Press>, number, boolean]>([
  ["the same button", { button: first, at: 1100 }, 0, true],
  ["another that has come in its place", { at: 1450 }, 0, false],
  ["that one, a little beside", { at: 1300, x: 215, y: 685 }, 0, false],
  ["a neighbour", { at: 1200, x: 250 }, 0, true],
  ["another that somebody has had time to see", { at: 1500 }, 0, true],
  ["another that came after a slow answer", { at: 9000 }, 8700, false],
  ["another that came a while ago", { at: 9000 }, 8500, true],
])("after a press, one on %s", (_, press, cameAt, meant) => {
  expect(isMeant({ ...LAST, button: second, ...press }, LAST, cameAt)).toBe(meant);
});

test("a button that counts says the same", () => {
  expect(wordsOf("Heart, 12")).toBe(wordsOf("Heart, 13"));
});
