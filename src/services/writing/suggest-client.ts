import { ask } from "../http/ask";
import { path } from "../http/path";
import { bareList, id, listOf, recordReader, text } from "../http/record-reader";
import type { Session } from "../http/session";

/** A line of the chat that the suggestions are for. */
export interface ChatTurn {
  role: "me" | "them";
  text: string;
}

export interface SuggestRequest {
  draft?: string | null;
  /** A writer mode, "suggest" or "tool". */
  mode?: string | null;
  tone?: string | null;
  tool_id?: string | null;
  app_package?: string | null;
  contact_name?: string | null;
  messages?: ChatTurn[] | null;
  thread_id?: string | null;
  locale?: string | null;
  draft_language?: string | null;
}

const readSuggestion = recordReader({ text, tone: text, kind: text });
export type Suggestion = ReturnType<typeof readSuggestion>;

const readSuggestions = recordReader({
  suggestions: listOf(readSuggestion),
  /** The mode that the server ran. */
  mode: text,
  /** The verdict on who wrote a text. */
  reminder: text,
});
export type SuggestResponse = ReturnType<typeof readSuggestions>;

/** Writes for the user, for a credit. */
export const postSuggest = (session: Session, asked: SuggestRequest) =>
  ask(session, "POST", path`/api/v1/suggest`, readSuggestions, {
    body: {
      draft: asked.draft ?? "",
      mode: asked.mode ?? "",
      tone: asked.tone ?? "",
      tool_id: asked.tool_id ?? "",
      app_package: asked.app_package ?? "",
      contact_name: asked.contact_name ?? null,
      messages: asked.messages ?? [],
      thread_id: asked.thread_id || undefined,
      locale: asked.locale || undefined,
      draft_language: asked.draft_language || undefined,
    },
    timeoutMs: 30_000,
  });

/** A playbook of the server for one kind of text. */
const readBrandTool = recordReader({ slug: id, label: text });
export type BrandTool = ReturnType<typeof readBrandTool>;

export const fetchBrandTools = (session: Session) =>
  ask(session, "GET", path`/api/v1/tools`, bareList(readBrandTool));
