import { ApiError } from "../../services/http/api-error";
import { serverWords } from "../../services/http/server-words";
import type { Suggestion, SuggestResponse } from "../../services/writing/suggest-client";
import { sentence } from "../../words/sentence";

/** What a send brought: versions of the draft, which were paid for. */
export interface Answer {
  results: Suggestion[];
  /** The server's verdict on who wrote the draft. */
  reminder: string;
}

export const NO_ANSWER: Answer = { results: [], reminder: "" };

/** Why a send brought nothing. */
export interface Failure {
  error: string;
  outOfCredits: boolean;
}

export const NO_FAILURE: Failure = { error: "", outOfCredits: false };

export type Outcome = Answer & Failure;

const NO_OUTCOME: Outcome = { ...NO_ANSWER, ...NO_FAILURE };

/** What a tool does, as its messages put it. */
export interface ToolDeed {
  /** Follows "Could not". */
  act: string;
  /** Follows "Top up to keep". */
  acting: string;
}

export function readAnswer(answer: SuggestResponse, mode: string): Outcome {
  const { suggestions: results, reminder } = answer;
  const error = results.length > 0 ? "" : emptyAnswer(answer.mode, mode);
  return { ...NO_OUTCOME, results, reminder, error };
}

/**
 * A server that doesn't know a tool yet runs another one in its place; a brand's playbook, which
 * the server itself has listed, may run in any mode.
 */
function emptyAnswer(modeRun: string, modeAsked: string): string {
  return modeRun && modeAsked !== "tool" && modeRun.toLowerCase() !== modeAsked
    ? "Server is outdated. Update the app backend, then try again."
    : "Nothing came back. Try again in a moment.";
}

export function readFailure(failure: unknown, { act, acting }: ToolDeed): Outcome {
  if (!(failure instanceof ApiError)) {
    return { ...NO_OUTCOME, error: `Could not ${act}. Check your connection.` };
  }
  if (failure.status === 402) {
    const error = `Out of credits. Top up to keep ${acting}.`;
    return { ...NO_OUTCOME, error, outOfCredits: true };
  }
  return { ...NO_OUTCOME, error: sentence(serverWords(failure, `Could not ${act}.`)) };
}
