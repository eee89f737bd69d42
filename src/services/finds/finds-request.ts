import { type ApiReply, answerOf, callApi, type HttpMethod } from "../http/api-call";
import { formatApiDetail } from "../http/api-detail";
import { currentRoomPushToken } from "../notices/push-session";

/** A call of the finds and rooms clients; the path continues "/api/v1/finds". */
export async function findsRequest<Answer>(
  baseUrl: string,
  deviceKey: string,
  method: HttpMethod,
  path: string,
  body?: unknown,
): Promise<Answer> {
  const pushToken = currentRoomPushToken();
  const reply = await callApi({
    baseUrl,
    bearer: deviceKey,
    method,
    path: `/api/v1/finds${path}`,
    body,
    headers: pushToken ? { "X-Kiru-Push-Token": pushToken } : {},
  });
  return answerOf(reply, failureMessage);
}

const PROXY_WORDS = /<!doctype html>|Request body exceeded/i;

function failureMessage({ status, statusText, text, data }: ApiReply): string {
  const message = formatApiDetail(data, text || statusText);
  if (!PROXY_WORDS.test(message)) return message || `HTTP ${status}`;
  return status === 400
    ? "Upload was rejected (video may be too large for this request). Try a shorter clip."
    : `HTTP ${status}`;
}
