import { beginningOf, lettersOf } from "./letters";

test.each([
  ["Zoë", "Z o ë"],
  ["Zoe\u0308", "Z o e\u0308"],
  ["क्षितिज", "क्षि ति ज"],
  ["श्रीमान्", "श्री मा न्"],
  ["क्\u200cष", "क्\u200c ष"],
  ["ক্ষমা", "ক্ষ মা"],
  ["ശ്രീ", "ശ്രീ"],
  ["தமிழ்", "த மி ழ்"],
  ["லக்ஷ்மி", "ல க்ஷ் மி"],
  ["ஸ்ரீதர்", "ஸ்ரீ த ர்"],
  ["අම්මා", "අ ම් මා"],
  ["น้ำที่", "น้ำ ที่"],
  ["한국", "한 국"],
  ["한국".normalize("NFD"), "한 국".normalize("NFD")],
  ["مُحمّد", "مُ ح مّ د"],
  ["🇮🇳🇫🇷", "🇮🇳 🇫🇷"],
  ["🏴󠁧󠁢󠁳󠁣󠁴󠁿🏳️‍🌈", "🏴󠁧󠁢󠁳󠁣󠁴󠁿 🏳️‍🌈"],
  ["👩‍👩‍👧👨🏿‍🚀", "👩‍👩‍👧 👨🏿‍🚀"],
  ["👍🏽1️⃣❤️", "👍🏽 1️⃣ ❤️"],
  ["", ""],
])("%s is made of %s", (text, letters) => {
  expect(lettersOf(text).join(" ")).toBe(letters);
});

test.each([
  ["Asha", 4, "Asha"],
  ["Asha", 3, "Ash"],
  ["Hi 👩‍👩‍👧", 7, "Hi "],
  ["Hi 👩‍👩‍👧", 8, "Hi 👩‍👩‍👧"],
  ["🇮🇳🇫🇷", 3, "🇮🇳"],
  ["क्षितिज", 5, "क्षि"],
  ["क्षि", 3, ""],
])("%s begins, within %i signs, with %j", (text, most, beginning) => {
  expect(beginningOf(text, most)).toBe(beginning);
});

test("a long text, and marks without end, take no time", () => {
  const text = `a${"\u0301".repeat(1_000_000)}${"क्".repeat(1_000_000)}`;
  expect(beginningOf(text, 1_000)).toBe("");
  expect(lettersOf(text)).toHaveLength(2);
});
