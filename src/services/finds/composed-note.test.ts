import { composedNote } from "./composed-note";

test.each([
  ["", "reference", "📌 Reference"],
  [" for Amma ", "later", "🍝 Read later — for Amma"],
  ["📌 Reference — for Amma", "reference", "📌 Reference — for Amma"],
  [" for Amma ", "", "for Amma"],
  ["", "", ""],
])("the note %j with the mood %j is kept as %j", (note, mood, kept) => {
  expect(composedNote(note, mood)).toBe(kept);
});
