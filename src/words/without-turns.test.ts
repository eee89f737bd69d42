import { withoutTurns } from "./without-turns";

test.each([
  ["Bo\u202eynnuf", "Boynnuf"],
  ["\u2067Bo\u2069 and \u202aCy\u202c", "Bo and Cy"],
])("%j loses its marks", (text, plain) => {
  expect(withoutTurns(text)).toBe(plain);
});

test.each(["שלום, Asha!", "مرحبا\u200f (2)", "👩‍👩‍👧 🏳️‍🌈", "क्‍ष"])("%s stays whole", (text) => {
  expect(withoutTurns(text)).toBe(text);
});
