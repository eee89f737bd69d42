import { formatApiDetail } from "../http/api-detail";
import { createAsk } from "../http/ask";
import { currentRoomPushToken } from "../notices/push-session";

const PROXY_WORDS = /<!doctype html>|Request body exceeded/i;

/** How the clients of finds and rooms ask. */
export const askFinds = createAsk({
  headers(): Record<string, string> {
    const pushToken = currentRoomPushToken();
    return pushToken ? { "X-Kiru-Push-Token": pushToken } : {};
  },
  failureMessage({ status, statusText, text, data }) {
    const message = formatApiDetail(data, text || statusText);
    if (!PROXY_WORDS.test(message)) return message || `HTTP ${status}`;
    return status === 400
      ? "Upload was rejected (video may be too large for this request). Try a shorter clip."
      : `HTTP ${status}`;
  },
});
