/*
 * Checks trimming, and that quotes count only at both ends.
 */
import { quoted } from "./quoted";

test.each([
  [" still up? ", "“still up?”"],
  ["", "“”"],
  ["“hey”", "“hey”"],
  ['"hey”', '"hey”'],
  ['"hey" he said', '“"hey" he said”'],
])("%j is shown as %j", (line, shown) => {
  expect(quoted(line)).toBe(shown);
});
