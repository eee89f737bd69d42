import { WRITER_SUGGESTION_CATALOG } from "./writer-catalog";
import {
  keepLocalAdditions,
  parseWriterSuggestions,
  resolveWriterSuggestions,
  serializeWriterSuggestions,
  suggestionsFromPersona,
  toggleWriterSuggestion,
} from "./writer-lists";

const languages = WRITER_SUGGESTION_CATALOG.translate;

test.each([
  ['["English"," HINDI ","klingon","english"]', ["english", "hindi"]],
  [JSON.stringify(languages), languages.slice(0, 8)],
  ['{"0":"english"}', []],
  ["[english]", []],
  ["", []],
])("%j is read as %j", (stored, picks) => {
  expect(parseWriterSuggestions("translate", stored)).toEqual(picks);
});

test("a list is never stored empty", () => {
  expect(serializeWriterSuggestions("rewrite", ["loud"])).toBe('["warm","humor","professional"]');
  expect(serializeWriterSuggestions("rewrite", ["Dry"])).toBe('["dry"]');
});

test.each([
  ["translate", "[]", "Hindi", ["hindi"]],
  ["translate", "", "french", ["english", "hindi", "hinglish"]],
  ["translate", '["tamil"]', "hindi", ["tamil"]],
  ["rewrite", "", "hindi", ["warm", "humor", "professional"]],
] as const)("%s with %j stored offers a writer of %s %j", (mode, stored, language, picks) => {
  expect(resolveWriterSuggestions(mode, stored, language)).toEqual(picks);
});

test.each([
  [{ rewrite_styles: ["dry"], traits: { rewrite_styles: ["warm"] } }, ["dry"]],
  [{ rewrite_styles: [], traits: { rewrite_styles: ["warm"] } }, ["warm"]],
  [{ rewrite_styles: ["loud"], traits: { rewrite_styles: ["warm"] } }, []],
  [null, []],
])("the persona %j rewrites in %j", (persona, styles) => {
  expect(suggestionsFromPersona("rewrite", persona)).toEqual(styles);
});

test.each([
  [["warm"], ["dry", "warm"], ["warm", "dry"]],
  [["warm", "humor"], ["warm", "dry"], null],
  [["warm", "dry"], ["dry", "warm"], null],
  [[], ["warm"], null],
  [languages.slice(0, 7), languages.slice(0, 9), languages.slice(0, 8)],
])("%j with %j here becomes %j", (fromPersona, local, merged) => {
  expect(keepLocalAdditions(fromPersona, local)).toEqual(merged);
});

test.each([
  ["adds", ["english"], " Tamil ", ["english", "tamil"]],
  ["removes", ["english", "tamil"], "english", ["tamil"]],
  ["keeps the last of", ["english"], "english", ["english"]],
  ["finds no room in", languages.slice(0, 8), "gujarati", languages.slice(0, 8)],
  ["doesn't know what to do with", ["english"], "klingon", ["english"]],
])("a press %s %j: %s", (_, current, pick, next) => {
  expect(toggleWriterSuggestion("translate", current, pick)).toEqual(next);
});
