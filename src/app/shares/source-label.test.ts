import { savedFromLine, sourceLabel } from "./source-label";

test.each([
  [" COM.Instagram.Android ", "Instagram"],
  ["kiru", "KIRU"],
  ["constructor", "Constructor"],
  ["com.google.android.apps.maps", "Maps"],
  ["com.android", ""],
  ["", ""],
])("the app %j is called %j", (sourceApp, label) => {
  expect(sourceLabel(sourceApp)).toBe(label);
});

test.each([
  ["com.whatsapp", "https://tea.example", "", "Saved from WhatsApp"],
  ["", "https://tea.example", "https://a.example", "Saved from tea.example"],
  ["com.android", "", "see https://a.example.", "Saved from a.example"],
  ["", "", "a note", "Saved to KIRU"],
])("something from %j at %j with the text %j is %j", (sourceApp, url, text, line) => {
  expect(savedFromLine(sourceApp, url, text)).toBe(line);
});
