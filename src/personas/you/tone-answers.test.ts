/*
 * Follows the tone page's questions and answers from choosing and ordering the questions, through
 * filling them from a persona, to finding gaps and summing up. The cases on gaps and summaries run
 * on the app's own nine questions, so their ids and options must match that list.
 */
import type { PersonaQuestion } from "../../services/persona/persona-client";
import {
  answered,
  answerSummary,
  missingRequired,
  seedAnswers,
  toneQuestions,
} from "./tone-answers";

const idsOf = (questions: readonly PersonaQuestion[]) => questions.map(({ id }) => id).join(" ");
const asked = (ids: string): PersonaQuestion[] =>
  ids.split(" ").map((id) => ({ id, kind: "text", prompt: id, required: true }));

// Eight is one short of the app's nine, so its own list is used, with additional moved from last
// to second.
test.each([
  ["eight questions", "a b c d e f g h"],
  ["none", ""],
])("with %s from the server the app asks its own", (_, ids) => {
  expect(idsOf(toneQuestions(asked(ids)))).toBe(
    "name additional gender language length warmth slang goal register",
  );
});

test("nine questions of the server are asked, what else there is to say right under the name", () => {
  expect(idsOf(toneQuestions(asked("a b name c d e f additional g")))).toBe(
    "a b name additional c d e f g",
  );
  // Without a name question there is nothing to move it under, so the order stays.
  expect(idsOf(toneQuestions(asked("a b c d e f additional g h")))).toBe(
    "a b c d e f additional g h",
  );
});

const questions = toneQuestions();

test("the persona's answers are taken over trimmed, and its name stands in for a missing one", () => {
  // The blank name falls back to display_name; shoes matches no question and is dropped.
  const wizard_answers = { name: " ", warmth: " warm ", shoes: "42" };
  const answers = seedAnswers(questions, { wizard_answers, display_name: " Asha Rao " });
  expect(Object.keys(answers)).toEqual(questions.map(({ id }) => id));
  expect(answered(answers)).toEqual({ name: "Asha Rao", warmth: "warm" });
});

// A lookup on a plain object would find the inherited constructor function here, which has no
// trim.
test("a question of the server can have any name", () => {
  expect(seedAnswers(asked("constructor"), { wizard_answers: {} })).toEqual({ constructor: "" });
});

test("a required question wants an answer that it has", () => {
  // No option of gender has the id other, while hindi matches once trimmed.
  const answers = {
    name: " ",
    gender: "other",
    language: " hindi ",
    length: "short",
    warmth: "dry",
    slang: "none",
    goal: "brief",
    register: "same",
  };
  expect(missingRequired(questions, answers)).toEqual(["name", "gender"]);
});

test.each([
  ["gender", "nonbinary", "Non-binary"],
  ["gender", "other", "Other"],
  ["gender", " ", "Not set"],
  ["additional", undefined, "Optional"],
  ["additional", "x".repeat(48), "x".repeat(48)],
  ["additional", "x".repeat(49), `${"x".repeat(48)}…`],
])("the answer to %s, %j, is summed up as %j", (id, answer, summary) => {
  const question = questions.find((other) => other.id === id);
  expect(question && answerSummary(question, answer)).toBe(summary);
});
