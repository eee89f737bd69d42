/*
 * Checks that a hint's own lead keeps its case, and that a missing one is filled in.
 */
import { splitWindowHint } from "./window-hint";

test.each([
  [" Best window:  after 8. ", "Best window:", "after 8."],
  ["best WINDOW:after 8.", "best WINDOW:", "after 8."],
  ["After 8.", "Best window:", "After 8."],
])("%j has the lead %j", (hint, lead, rest) => {
  expect(splitWindowHint(hint)).toEqual({ lead, rest });
});
