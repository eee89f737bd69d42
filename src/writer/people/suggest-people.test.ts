import { isSuggestPerson, personLabel } from "./suggest-people";

const chat = (app_package: string, contact_name: string, title = "") => ({
  app_package,
  contact_name,
  title,
});

test.each([
  ["com.whatsapp", "Diya", true],
  ["com.whatsapp", "+91 99000 45612", true],
  ["com.whatsapp", "navigate", true],
  ["com.whatsapp", "constructor", true],
  ["com.kiru.typewriter", "Diya", true],
  ["com.whatsapp", "GRAMMAR", false],
  ["com.whatsapp", "New Chat", false],
  ["com.whatsapp", "Go back to chats", false],
  ["com.whatsapp", "Navigate home", false],
  [" ", "Diya", false],
  [" com.kiru.type ", "Diya", false],
  ["com.kiru.type.rooms.42", "Diya", false],
  ["ios.keyboard", "Diya", false],
])("in %j, %j is a person: %j", (app, name, isPerson) => {
  expect(isSuggestPerson(chat(app, name))).toBe(isPerson);
});

test("a title stands in for a missing name, not for a blank one", () => {
  expect(personLabel(chat("com.whatsapp", "", " Diya "))).toBe("Diya");
  const blank = chat("com.whatsapp", "  ", "Diya");
  expect(personLabel(blank)).toBe("Unknown contact");
  expect(isSuggestPerson(blank)).toBe(false);
});
