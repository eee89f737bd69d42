import { romanizeTranscript } from "./romanize-transcript";

test.each([
  ["नमस्ते", "namaste"],
  ["भारत", "bharat"],
  ["हाँ", "haan"],
  ["संबंध", "sambandh"],
  ["नहीं", "nhin"],
  ["दुःख", "duhkh"],
  ["ज़रा फ़िल्म पढ़", "zra film parh"],
  ["क।ख", "k. kh"],
  ["ॐ", "om"],
  ["क्\u200dष, क\u200cल", "ksh, kal"],
  ["िक ं", "k "],
])("Devanagari %j reads %j", (text, latin) => {
  expect(romanizeTranscript(text)).toBe(latin);
});

test.each([
  ["Tamil", "தமிழ்", "tmil"],
  ["Bengali", "বাংলা", "baanla"],
  ["Bengali with a vowel in two halves", "ভালো", "bhalo"],
  ["Telugu with a vowel in two halves", "తెలుగు పై", "telugu pai"],
  ["Malayalam with a vowel in two halves", "കൊ കോ കൌ", "ko ko kau"],
  ["Arabic", "سَلام، كيف؟", "slam, kyf?"],
  ["an Arabic letter with a mark", "إ", "a"],
  ["an Arabic presentation form", "\ufee1", "m"],
  ["Urdu", "چائے ۔", "chaye ."],
  ["digits", "१२३ ১২৩ ١٢٣ ۱۲۳", "123 123 123 123"],
  ["accents", "Crème brûlée, ﬁne", "Creme brulee, fine"],
  ["scripts without a table", "你好, мир 🎉 ه!", ",   !"],
  ["blanks and line breaks", "  a\r\n\tb  ", "  a\r\n\tb  "],
  ["nothing", undefined, ""],
])("%s: %j reads %j", (_, text, latin) => {
  expect(romanizeTranscript(text)).toBe(latin);
});

test("a text longer than one piece keeps its words whole", () => {
  expect(romanizeTranscript("ভালো 𝐀é ".repeat(500))).toBe("bhalo Ae ".repeat(500));
});

test.each([
  ["accents", "\u0301\u0323"],
  ["signs below and beside a letter", "\u094d\u093c"],
  ["nasal signs", "अं"],
  ["letters without a blank", "क"],
])("endless %s end", (_, marks) => {
  expect(romanizeTranscript(`a${marks.repeat(400_000)}z`)).toMatch(/^a.*z$/);
});
