import { toldWhenFull, typedWithin } from "./typed-within";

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

test.each([
  ["", "Asha", ""],
  ["Asha Me", "Asha M", ""],
  ["Asha M", "Asha Me", "Only 7 letters fit"],
  ["Asha Me", "Meera K", "Only 7 letters fit"],
  ["Longer than that", "Longer than", ""],
  ["", "Asha Menon", "Only 7 letters fit. The rest was left out."],
  ["Ferns", "Ferns 👩‍👩‍👧", "Only 7 letters fit. The rest was left out."],
])("after %j and then %j, a field for seven signs tells %j", (before, typed, told) => {
  expect(toldWhenFull(7, before, typed, typedWithin(7, before, typed))).toBe(told);
});
