/*
 * Checks which answers survive the cut made for each mode, and which tones keep a result out of
 * the draft.
 */
import { suggestionFillsDraft, takeSuggestions } from "./suggest-answers";

const answers = (...texts: string[]) => texts.map((text) => ({ text, tone: "", kind: "" }));

test.each([
  ["translate", 1],
  ["grammar", 1],
  ["suggest", 6],
  ["rewrite", 3],
  ["Suggest", 3],
])("of eight answers, %s takes %i, without the blank ones", (mode, count) => {
  // The blank answer goes first, so a cut made before the filter would leave one too few.
  const good = answers(" a ", "b", "c", "d", "e", "f", "g");
  expect(takeSuggestions(mode, [...answers("  "), ...good])).toEqual(good.slice(0, count));
});

test("a verdict never takes the draft's place", () => {
  expect(suggestionFillsDraft(" Verdict ")).toBe(false);
  expect(suggestionFillsDraft("")).toBe(true);
});
