import { isMeant, type Press, wordsOf } from "./press-meant";

const button = (cameAt = 0) => ({ cameAt });
const LAST: Press = { button: button(), words: "Add", page: "Rooms", x: 200, y: 700, at: 1000 };

test.each<[string, Partial<Press>, number, boolean]>([
  ["the same button", { at: 1100 }, 1050, true],
  ["that one, which does something else by now", { words: "Leave", at: 1450 }, 0, false],
  ["that one a while later, as others have moved", { words: "Leave", at: 1500 }, 1400, true],
  ["that one, which stands on the next page too", { page: "Room", at: 1450 }, 0, false],
  ["that one on a page that came after a slow answer", { page: "Room", at: 9000 }, 8700, false],
  ["another that has come in its place", { button: button(), at: 1450 }, 0, false],
  ["that one, a little beside", { button: button(), at: 1300, x: 215, y: 685 }, 0, false],
  ["a neighbour", { button: button(), at: 1200, x: 250 }, 0, true],
  ["another that somebody has had time to see", { button: button(), at: 1500 }, 0, true],
  ["another that came after a slow answer", { button: button(8700), at: 9000 }, 0, false],
  ["another that moved there after a slow answer", { button: button(), at: 9000 }, 8700, false],
  ["another after the clock was set back", { button: button(), at: 500 }, 0, true],
  ["another that came a while ago", { button: button(8500), at: 9000 }, 8500, true],
])("after a press, one on %s", (_, press, changedAt, meant) => {
  expect(isMeant({ ...LAST, ...press }, LAST, changedAt)).toBe(meant);
});

test("a button that counts says the same", () => {
  expect(wordsOf("Heart, 12")).toBe(wordsOf("Heart, 13"));
});
