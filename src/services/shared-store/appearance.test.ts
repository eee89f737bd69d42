import { parseAppAppearance, resolvedAppearance } from "./appearance";

test.each([
  ["light", "light"],
  ["system", "system"],
  ["dark", "night"],
  [undefined, "night"],
])("%p reads as the preference %s", (text, preference) => {
  expect(parseAppAppearance(text)).toBe(preference);
});

test.each([
  ["night", "light", "dark"],
  ["light", "dark", "light"],
  ["system", "dark", "dark"],
  ["system", "light", "light"],
  ["system", null, "light"],
] as const)("%s on a phone set to %s looks %s", (preference, phone, look) => {
  expect(resolvedAppearance(preference, phone)).toBe(look);
});
