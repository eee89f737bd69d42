import { createAsk } from "../../../services/http/ask";
import { PlainText } from "../../../services/http/json-record";
import type { Reader } from "../../../services/http/record-reader";

/** How the clients of Vazuva Vive ask. A failure says what the server says, else nothing. */
export const askZone = createAsk({
  failureMessage: ({ said, statusText }) => said.trim() || statusText,
  // The screen says what it couldn't open.
  unknownId: "",
});

/**
 * For a change that the server takes without telling more. It always answers with JSON: what a proxy
 * says in its place is no booked fight.
 */
export const taken: Reader<void> = (sent) => {
  if (sent === undefined || sent === null || sent instanceof PlainText)
    throw new Error("No answer");
};
