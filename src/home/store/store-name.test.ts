import { storeName } from "./store-name";

test.each([
  [" mARIA del Mar ", "Maria"],
  ["élodie", "Élodie"],
  ["🦊 fox", "🦊"],
  ["  ", "You"],
  [undefined, "You"],
])("%j is called %j", (displayName, name) => {
  expect(storeName(displayName)).toBe(name);
});
