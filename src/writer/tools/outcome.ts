import { ApiError } from "../../services/http/api-error";
import type { Suggestion, SuggestResponse } from "../../services/writing/suggest-client";
import { sentence } from "../../words/sentence";

/** What a send brought: versions of the draft, or a line that says why there are none. */
export interface Outcome {
  results: Suggestion[];
  /** The server's verdict on who wrote the draft. */
  reminder: string;
  error: string;
  outOfCredits: boolean;
}

export const NO_OUTCOME: Outcome = { results: [], reminder: "", error: "", outOfCredits: false };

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
  return { ...NO_OUTCOME, error: sentence(failure.message) || `Could not ${act}.` };
}
