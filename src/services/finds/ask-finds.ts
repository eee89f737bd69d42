import { createAsk } from "../http/ask";
import { isWebPage } from "../http/for-programs";
import { pushSession } from "./push-session";

/** What stands between the app and the server refused the request by itself. */
const isFromProxy = (text: string) => isWebPage(text) || /request body exceeded/i.test(text);

/** How the clients of finds and rooms ask. */
export const askFinds = createAsk({
  headers: (): Record<string, string> =>
    pushSession.token ? { "X-Kiru-Push-Token": pushSession.token } : {},
  failureMessage({ status, text, said }) {
    if (!isFromProxy(text)) return said;
    return status === 400 ? TOO_LARGE : "";
  },
});

const TOO_LARGE =
  "Upload was rejected (video may be too large for this request). Try a shorter clip.";
