import { ApiError } from "./api-error";
import { DEFAULT_API_BASE_URL } from "./api-servers";
import { fetchWithTimeout } from "./fetch-with-timeout";

export type HttpMethod = "GET" | "POST" | "PATCH" | "DELETE";

export interface ApiCall {
  /** Without one, the default server is asked. */
  baseUrl: string;
  method: HttpMethod;
  /** Begins with "/". Ids in it have gone through `pathId`. */
  path: string;
  /** Nearly always the device key. */
  bearer?: string;
  /** Sent as JSON. */
  body?: unknown;
  headers?: Record<string, string>;
  timeoutMs?: number;
}

export interface ApiReply {
  ok: boolean;
  status: number;
  statusText: string;
  text: string;
  /** The text read as JSON: null when empty, `{ detail: text }` when it is none. */
  data: unknown;
}

/** The one way to the app's server. Gives the reply whatever its status: see `answerOf`. */
export async function callApi(call: ApiCall): Promise<ApiReply> {
  const base = (call.baseUrl || DEFAULT_API_BASE_URL).replace(/\/+$/, "");
  const headers: Record<string, string> = { Accept: "application/json" };
  if (call.body !== undefined) headers["Content-Type"] = "application/json";
  Object.assign(headers, call.headers);
  if (call.bearer) headers.Authorization = `Bearer ${call.bearer}`;

  const reply = await fetchWithTimeout(
    base + call.path,
    { method: call.method, headers, body: JSON.stringify(call.body) },
    call.timeoutMs,
  );
  const text = await reply.text();
  const { ok, status, statusText } = reply;
  return { ok, status, statusText, text, data: readJson(text) };
}

function readJson(text: string): unknown {
  if (text === "") return null;
  try {
    return JSON.parse(text);
  } catch {
    return { detail: text };
  }
}

/** What a successful reply carries. A failed one is thrown, in the words of the client. */
export function answerOf<Answer>(
  reply: ApiReply,
  failureMessage: (reply: ApiReply) => string,
): Answer {
  if (!reply.ok) throw new ApiError(reply.status, failureMessage(reply));
  return reply.data as Answer;
}
