import { typedWithin } from "./typed-within";

test.each([
  ["", "Asha", "Asha"],
  ["", "Asha Menon", "Asha Me"],
  ["Ferns", "Ferns 👩‍👩‍👧", "Ferns "],
  ["Fern", "Fern क्षितिज", "Fern "],
  ["At six", "At a quarter to six", "At asix"],
  ["aaaaaaa", "aaaaaaaa", "aaaaaaa"],
  ["😀😀😀😀😀😀😀", "😀😀😁😀😀😀😀😀", "😀😀😀😀😀😀😀"],
  ["Longer than that", "Longer than that!", "Longer than that"],
  ["Longer than that", "Longer than", "Longer than"],
])("in a field for seven signs, %j and then %j reads %j", (before, typed, text) => {
  expect(typedWithin(7, before, typed)).toBe(text);
});
