import { initial, initials } from "./initial";

test.each([
  ["travel", "T"],
  ["🎬 Film", "🎬"],
  ["👩‍👩‍👧 Family", "👩‍👩‍👧"],
  ["क्षितिज", "क्षि"],
  ["\u200eAsha", "A"],
  ["", "?"],
])("the initial of %j is %j", (name, letter) => {
  expect(initial(name)).toBe(letter);
});

test.each([
  [" window  seat gang ", "WS"],
  ["Ferns", "F"],
  ["🍜 ramen", "🍜R"],
  [" क्षितिज  श्रीवास्तव", "क्षिश्री"],
  ["🇮🇳 trips", "🇮🇳T"],
  [" ", "•"],
])("the initials of %j are %j", (name, letters) => {
  expect(initials(name)).toBe(letters);
});
