import { ApiError } from "../../services/http/api-error";
import { serverWords } from "../../services/http/server-words";
import {
  postSuggest,
  type Suggestion,
  type SuggestRequest,
} from "../../services/writing/suggest-client";
import type { SuggestActionId } from "./suggest-actions";
import { takeSuggestions } from "./suggest-answers";
import { IDLE, type SuggestSheet, startTurn } from "./suggest-sheet";

/**
 * The usable suggestions for an action, one at a time. There is no answer when another action still
 * waits for its own, when something newer was started since, or after a failure, which the note
 * tells.
 */
export async function askServer(
  sheet: SuggestSheet,
  action: SuggestActionId,
  buildRequest: () => Promise<SuggestRequest>,
): Promise<Suggestion[] | null> {
  if (sheet.view.get().phase.name === "thinking") return null;
  const isLatest = startTurn(sheet);
  sheet.view.change({ phase: { name: "thinking", action }, note: "" });
  try {
    const request = await buildRequest();
    if (!isLatest()) return null;
    const { suggestions } = await postSuggest(sheet.host, request);
    return isLatest() ? takeSuggestions(action, suggestions) : null;
  } catch (failure) {
    if (isLatest()) sheet.view.change({ phase: IDLE, note: failureNote(failure, action) });
    return null;
  }
}

function failureNote(failure: unknown, action: SuggestActionId): string {
  if (failure instanceof ApiError && failure.status === 402) {
    return "Out of credits. Top up to keep going.";
  }
  const act = action === "grammar" ? "fix grammar" : action;
  return serverWords(failure, `Could not ${act}. Check your connection.`);
}
