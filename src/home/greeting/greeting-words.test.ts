/*
 * Checks how a display name becomes a first name and a described voice becomes one sentence,
 * including blank, quoted and non-Latin input.
 */
import { firstNameOf, voiceLine } from "./greeting-words";

test.each([
  ["Asha Menon", "Asha"],
  ["  ليلى\tحداد ", "ليلى"],
  [" ", "you"],
])("%j is greeted as %j", (displayName, name) => {
  expect(firstNameOf(displayName)).toBe(name);
});

// A last part that begins with "and" or "or" keeps the list from getting a second "and".
test.each([
  ["warm, playful, direct", "Warm, playful, and direct."],
  ["short, and sweet", "Short, and sweet."],
  ["short,  Or long", "Short, Or long."],
  ["calm, organised", "Calm, and organised."],
  ["“dry and\n kind”", "Dry and kind."],
  ["always asking?", "Always asking?"],
  ["कम बोलता है।", "कम बोलता है।"],
  ["élan, wit,", "Élan, and wit."],
  ["😀 soft", "😀 soft."],
  ["", "Tell the AI how you text."],
  [' "" ', "Tell the AI how you text."],
])("the voice %j reads %j", (voice, line) => {
  expect(voiceLine(voice)).toBe(line);
});
