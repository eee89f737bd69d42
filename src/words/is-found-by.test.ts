import { isFoundBy } from "./is-found-by";

test.each([
  ["celine", "Céline"],
  ["CÉLINE", "Celine"],
  ["Céline".normalize("NFD"), "Céline"],
  ["strasse", "Lange Straße"],
  ["soren", "Søren"],
  ["o'neil", "Shaun O’Neil"],
  ["isik", "IŞIK"],
  ["IŞIK", "Işık"],
  ["istanbul", "İstanbul"],
  ["οδος", "ΟΔΟΣ ΑΘΗΝΑΣ"],
  ["asha  menon ", "Asha\u00a0Menon"],
  ["Ａｓｈａ", "Asha"],
  ["की", "नीलिमा की माँ"],
  ["क", "किरण"],
  ["फिल्म", "फ़िल्म"],
  ["फ़िल्म", "फिल्म"],
  ["मां", "माँ"],
  ["हिन्दी", "हिंदी"],
  ["हिंदी", "हिन्दी"],
  ["हिं", "हिन्दी"],
  ["हिन", "हिंदी"],
  ["इन्सान", "इंसान"],
  ["चांद", "चाँद, चान्द"],
  ["હિન્દી", "હિંદી"],
  ["অঙ্ক", "অংক"],
  ["محمد", "مُحَمَّد"],
  ["ㅎ", "한국"],
  ["하", "한국"],
  ["❤", "❤️ family"],
  ["", "anything"],
])("%j finds %j", (typed, text) => {
  expect(isFoundBy(typed, text)).toBe(true);
});

test.each([
  ["का", "की"],
  ["किरण", "करण"],
  ["जन्म", "जंम"],
  ["தி", "த"],
  ["のり", "のし"],
  ["celina", "Céline"],
  ["é", "bo"],
])("%j doesn't find %j", (typed, text) => {
  expect(isFoundBy(typed, text)).toBe(false);
});

test("a name and a place are looked through as one", () => {
  expect(isFoundBy("menon kochi", "Asha Menon", "Kochi")).toBe(true);
});
