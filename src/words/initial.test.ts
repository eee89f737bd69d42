import { initial } from "./initial";

test.each([
  ["travel", "T"],
  ["🎬 Film", "🎬"],
  ["", "?"],
])("the initial of %j is %j", (name, letter) => {
  expect(initial(name)).toBe(letter);
});
