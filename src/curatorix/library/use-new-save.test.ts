import { isLink } from "./use-new-save";

test.each([
  ["https://a.example/b", true],
  [" HTTP://a.example ", true],
  ["https://", false],
  ["a note", false],
])("%j is a link: %s", (text, expected) => {
  expect(isLink(text)).toBe(expected);
});
