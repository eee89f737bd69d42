/*
 * Checks that the app's rewrite styles match the keyboard's catalog.
 */
import { rewriteChoiceIdsMatchCatalog } from "./style-choices";

test("the app and the keyboard offer the same rewrite styles", () => {
  expect(rewriteChoiceIdsMatchCatalog()).toBe(true);
});
