import { fitSelectedTab } from "./fit-selected-tab";

const SHORT = 2.67;
const LONG = 5.38;

test.each([
  ["has all its space where there is room", 390, 1, LONG, 10, true, 14],
  ["gives up space before letters", 360, 1, 4.25, 6, true, 14],
  ["has smaller letters where that isn't enough", 360, 1, LONG, 6, true, 11.9],
  ["is no wider when all text is larger", 360, 1.3, LONG, 6, true, 11.9 / 1.3],
  ["gives up its mark before letters that nobody can read", 320, 1, LONG, 6, false, 9.3],
  ["grows with the text while it fits", 390, 1.3, SHORT, 10, true, 14],
])("the selected tab %s", (_, width, fontScale, ems, padding, mark, letters) => {
  const { space, hasMark, fontSize } = fitSelectedTab({ width, fontScale }, ems);
  expect(space.paddingHorizontal).toBe(padding);
  expect(hasMark).toBe(mark);
  expect(fontSize).toBeCloseTo(letters, 1);
});
