import type {
  PersonaAnswers,
  PersonaQuestion,
  SelfPersona,
} from "../../services/persona/persona-client";
import { lettersOf } from "../../words/letters";
import { sentence } from "../../words/sentence";
import { TONE_QUESTIONS } from "./tone-questions";

/** The questions of the tone page: the server's, unless it asks less than the app itself. */
export function toneQuestions(asked: PersonaQuestion[] = []): PersonaQuestion[] {
  return placeAdditionalUnderName(asked.length >= TONE_QUESTIONS.length ? asked : TONE_QUESTIONS);
}

/** Both are about who the user is. */
function placeAdditionalUnderName(questions: PersonaQuestion[]) {
  const additional = questions.find(({ id }) => id === "additional");
  if (!additional || !questions.some(({ id }) => id === "name")) return questions;
  return questions
    .filter((question) => question !== additional)
    .flatMap((question) => (question.id === "name" ? [question, additional] : [question]));
}

/** What the persona says to the questions, "" where it says nothing. */
export function seedAnswers(
  questions: readonly PersonaQuestion[],
  { display_name, wizard_answers }: SelfPersona,
): PersonaAnswers {
  const given = new Map(Object.entries(wizard_answers ?? {}));
  return Object.fromEntries(
    questions.map(({ id }) => {
      const spare = id === "name" ? display_name : "";
      return [id, given.get(id)?.trim() || spare?.trim() || ""];
    }),
  );
}

/** The questions that have an answer, with it. */
export const answered = (answers: PersonaAnswers): PersonaAnswers =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer.trim() !== ""));

/** The ids of the questions that must still be answered. */
export const missingRequired = (
  questions: readonly PersonaQuestion[],
  answers: PersonaAnswers,
): string[] =>
  questions.filter((question) => isMissing(question, answers[question.id])).map(({ id }) => id);

function isMissing({ kind, required, options }: PersonaQuestion, answer = ""): boolean {
  if (!required) return false;
  if (kind !== "mcq") return answer.trim() === "";
  return !options?.some(({ id }) => id === answer.trim());
}

const SUMMARY_LENGTH = 48;

/** An answer in a line. */
export function answerSummary(question: PersonaQuestion, typed = ""): string {
  const answer = typed.trim();
  if (!answer) return question.required ? "Not set" : "Optional";
  if (question.kind === "mcq") {
    return sentence(question.options?.find(({ id }) => id === answer)?.label || answer);
  }
  const letters = lettersOf(answer);
  if (letters.length <= SUMMARY_LENGTH) return answer;
  return `${letters.slice(0, SUMMARY_LENGTH).join("")}…`;
}
