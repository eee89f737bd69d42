import { parseJson } from "../../../platform/parse-json";
import { fieldsOf, textOf } from "../../../services/http/json-record";

/** What the page reports when it is finished too early. The line is closed by then, for good. */
export const TOO_SHORT = "speak a bit longer, then tap finish.";

/** What the page posted; fields that a message doesn't have are "". */
export function readPageMessage(posted: string) {
  const { type, text, message, transcript, userFirstName } = fieldsOf(parseJson(posted));
  return {
    type: textOf(type),
    text: textOf(text).trim(),
    message: textOf(message),
    transcript: textOf(transcript),
    userFirstName: textOf(userFirstName),
  };
}
