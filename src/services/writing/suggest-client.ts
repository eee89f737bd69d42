import { request } from "../http/core-request";
import { readList } from "../http/paged-list";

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

export interface Suggestion {
  text: string;
  tone: string;
  kind: string;
}

export interface SuggestResponse {
  suggestions?: Suggestion[];
  /** The mode that the server ran. */
  mode?: string;
  /** The verdict on who wrote a text. */
  reminder?: string;
}

/** Writes for the user, for a credit. */
export const postSuggest = (baseUrl: string, deviceKey: string, asked: SuggestRequest) =>
  request<SuggestResponse>(
    baseUrl,
    deviceKey,
    "POST",
    "/api/v1/suggest",
    {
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
    30_000,
  );

/** A playbook of the server for one kind of text. */
export interface BrandTool {
  slug: string;
  label: string;
}

export const fetchBrandTools = async (baseUrl: string, deviceKey: string) =>
  readList<BrandTool>(await request(baseUrl, deviceKey, "GET", "/api/v1/tools"));
