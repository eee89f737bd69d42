import { placeLine } from "./place-line";

test.each([
  [" Coach ", "Pune", "Coach"],
  ["N/A", " Pune ", "Pune"],
  ["—", "tbd", ""],
  ["Tester of shoes", "", "Tester of shoes"],
])("who does %j in %j is introduced by %j", (occupation, location, line) => {
  expect(placeLine({ occupation, location })).toBe(line);
});
