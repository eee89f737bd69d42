import {
  isContactPersonaComplete,
  isSelfPersonaComplete,
  selfPersonaGender,
} from "./persona-rules";

test.each([
  [null, false],
  [{}, false],
  [{ source: "onboarding" }, true],
  [{ wizard_answers: { name: "" } }, true],
  [{ source: "import", wizard_answers: {}, display_name: "Asha", voice: " " }, false],
  [{ display_name: " ", voice: "Warm" }, false],
  [{ display_name: "Asha", voice: "Warm" }, true],
])("the persona %j is complete: %p", (persona, complete) => {
  expect(isSelfPersonaComplete(persona)).toBe(complete);
});

test("a contact needs a relationship in place of a name", () => {
  expect(isContactPersonaComplete({ contact_name: "Diya", voice: "Dry" })).toBe(false);
  expect(isContactPersonaComplete({ relationship: "Sister", voice: "Dry" })).toBe(true);
});

test.each([
  [" man ", "woman", "man"],
  ["other", "woman", ""],
  [" ", " nonbinary", "nonbinary"],
  ["", "Woman", ""],
  ["", undefined, ""],
])("the answer %j and the trait %j make %j", (answer, trait, gender) => {
  const persona = { wizard_answers: { gender: answer }, traits: { gender: trait } };
  expect(selfPersonaGender(persona)).toBe(gender);
});
