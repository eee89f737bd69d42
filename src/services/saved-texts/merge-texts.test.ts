/*
 * Holds mergeTexts to keeping what both sides have changed in a common base. Each row gives a
 * name, the base, our text, theirs and the merged result. Where both add at the same place, theirs
 * comes first. The last test does the same at a length where a slow comparison would show.
 */
import { mergeTexts } from "./merge-texts";

// Two replacements of one word both stay: "tea" made "coffee" here and "cocoa" there gives "cocoa
// coffee". Taking a word away counts only for the words of the base, so clearing "Likes tea"
// leaves their "Likes coffee" whole.
test.each([
  ["nothing changed there", "Likes tea", "Likes green tea", "Likes tea", "Likes green tea"],
  ["nothing changed here", "Likes tea", "Likes tea", "Likes black tea", "Likes black tea"],
  ["the same change", "Likes tea", "Likes coffee", "Likes coffee", "Likes coffee"],
  [
    "an end and a beginning",
    "Likes tea",
    "Likes tea. Calls late",
    "Old friend. Likes tea",
    "Old friend. Likes tea. Calls late",
  ],
  [
    "two ends",
    "Likes tea",
    "Likes tea, calls late",
    "Likes tea, lives in Hampi",
    "Likes tea, lives in Hampi, calls late",
  ],
  ["two beginnings of nothing", "", "Likes tea", "Lives in Hampi", "Lives in Hampi\nLikes tea"],
  [
    "the same word",
    "Likes tea a lot",
    "Likes coffee a lot",
    "Likes cocoa a lot",
    "Likes cocoa coffee a lot",
  ],
  ["two lists", "", "- Tea", "- Hampi", "- Hampi\n- Tea"],
  ["marks around words", "(tea)", "(tea) (Hampi)", "(cats) (tea)", "(cats) (tea) (Hampi)"],
  ["lines", "Tea\nHampi", "Tea\nHampi\nCats", "Coffee\nHampi", "Coffee\nHampi\nCats"],
  [
    "a word taken away",
    "Likes strong tea",
    "Likes tea",
    "Likes strong tea at night",
    "Likes tea at night",
  ],
  [
    "two ends without blanks",
    "お茶が好き",
    "お茶が好き。夜に電話",
    "お茶が好き。ハンピに住む",
    "お茶が好き。ハンピに住む。夜に電話",
  ],
  [
    "two ends in Hindi",
    "चाय पसंद है",
    "चाय पसंद है। देर से",
    "चाय पसंद है। हम्पी में",
    "चाय पसंद है। हम्पी में। देर से",
  ],
  ["words taken away that were changed", "Likes tea", "", "Likes coffee", "Likes coffee"],
])("two changes of one text: %s", (_, base, ours, theirs, merged) => {
  expect(mergeTexts(base, ours, theirs)).toBe(merged);
});

test("long texts are quick to merge, also when both have written them anew", () => {
  const begun = Date.now();
  const long = (what: string) =>
    Array.from({ length: 20_000 }, (_, at) => `${what}${at}`).join(" ");
  const text = long("word");
  // Words are added at the start, in the middle and at the end, so the base and this text share no
  // beginning or end that could be skipped.
  const ours = `Ours ${text.replace("word9000 ", "word9000 ours ")} ours`;
  // Cutting five characters takes off the final " ours", which then goes back on behind " theirs":
  // of two additions at the end, theirs stands first.
  const merged = `${ours.replace("word3 ", "").slice(0, -5)} theirs ours`;
  expect(mergeTexts(text, ours, `${text.replace("word3 ", "")} theirs`)).toBe(merged);
  // Both sides have replaced the whole text, so both stay entire, theirs above ours on lines of
  // their own.
  expect(mergeTexts(text, long("ours"), long("theirs"))).toBe(`${long("theirs")}\n${long("ours")}`);
  // It takes half a second, on a busy machine more; comparing each word with each takes minutes.
  expect(Date.now() - begun).toBeLessThan(60_000);
});
