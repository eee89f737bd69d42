import { isMeant, type Press, wordsOf } from "./press-meant";

const BUTTON = "a button";
const JOB = { cameAt: 0 };
const LAST: Press = { button: BUTTON, job: JOB, page: "Rooms", x: 200, y: 700, at: 1000 };

const anew = (cameAt = 0) => ({ job: { cameAt } });
const another = (cameAt = 0) => ({ button: "another", ...anew(cameAt) });

test.each<[string, Partial<Press>, number, boolean]>([
  ["the same button", { at: 1100 }, 1050, true],
  ["that one, which does something else by now", { ...anew(1050), at: 1450 }, 0, false],
  ["that one a while later, as others have moved", { ...anew(1000), at: 1500 }, 1400, true],
  ["that one, which has rested until a slow answer came", { ...anew(8700), at: 9000 }, 0, false],
  ["that one, which stands on the next page too", { page: "Room", at: 1450 }, 0, false],
  ["that one on a page that came after a slow answer", { page: "Room", at: 9000 }, 8700, false],
  ["another that has come in its place", { ...another(), at: 1450 }, 0, false],
  ["that one, a little beside", { ...another(), at: 1300, x: 215, y: 685 }, 0, false],
  ["a neighbour", { ...another(), at: 1200, x: 250 }, 0, true],
  ["another that somebody has had time to see", { ...another(), at: 1500 }, 0, true],
  ["another that came after a slow answer", { ...another(8700), at: 9000 }, 0, false],
  ["another that moved there after a slow answer", { ...another(), at: 9000 }, 8700, false],
  ["another that came before it was heard", { ...another(2000), at: 1900 }, 0, false],
  ["another that came a while ago", { ...another(8500), at: 9000 }, 8500, true],
])("after a press, one on %s", (_, press, changedAt, meant) => {
  expect(isMeant({ ...LAST, ...press }, LAST, changedAt)).toBe(meant);
});

test("a button that counts says the same", () => {
  expect(wordsOf("Heart, 12")).toBe(wordsOf("Heart, 13"));
});
