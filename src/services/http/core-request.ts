import { type ApiReply, answerOf, callApi, type HttpMethod } from "./api-call";
import { formatApiDetail } from "./api-detail";

/** A call of the core clients. An answer without a body is null. */
export async function request<Answer>(
  baseUrl: string,
  bearer: string,
  method: HttpMethod,
  path: string,
  body?: unknown,
  timeoutMs?: number,
): Promise<Answer> {
  const reply = await callApi({ baseUrl, bearer, method, path, body, timeoutMs });
  return answerOf(reply, failureMessage);
}

const HTML_PAGE = /^\s*<|<\/(html|body)>/i;

/** A server that is being repaired answers with a web page, which tells the user nothing. */
function failureMessage({ status, statusText, text, data }: ApiReply): string {
  if (HTML_PAGE.test(text)) return `could not load (${status})`;
  const detail = formatApiDetail(data, "");
  return (/^\s*</.test(detail) ? "" : detail) || text || statusText;
}
