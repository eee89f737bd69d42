/** What is used of an answer. */
import type { Suggestion } from "../../services/writing/suggest-client";

const RESULT_CAPS = new Map([
  ["suggest", 6],
  ["translate", 1],
  ["grammar", 1],
]);

export const takeSuggestions = (mode: string, suggestions: readonly Suggestion[]): Suggestion[] =>
  suggestions.filter(({ text }) => text?.trim()).slice(0, RESULT_CAPS.get(mode) ?? 3);

/** A verdict on who wrote a draft is told to the user, never put in the draft's place. */
export const suggestionFillsDraft = (tone?: string): boolean =>
  tone?.trim().toLowerCase() !== "verdict";

/** Whether the first result takes the draft's place without being offered. */
export const autoReplacesDraft = (mode: string): boolean =>
  mode === "grammar" || mode === "translate";
