import { formatApiDetail } from "../http/api-detail";
import { createAsk, isPageText } from "../http/ask";
import { currentRoomPushToken } from "./push-session";

/** What stands between the app and the server refused the request by itself. */
const isFromProxy = (message: string) =>
  isPageText(message) || /request body exceeded/i.test(message);

/** How the clients of finds and rooms ask. */
export const askFinds = createAsk({
  headers(): Record<string, string> {
    const pushToken = currentRoomPushToken();
    return pushToken ? { "X-Kiru-Push-Token": pushToken } : {};
  },
  failureMessage({ status, statusText, text, data }) {
    const message = formatApiDetail(data, text || statusText);
    if (!isFromProxy(message)) return message || `HTTP ${status}`;
    return status === 400
      ? "Upload was rejected (video may be too large for this request). Try a shorter clip."
      : `HTTP ${status}`;
  },
});
