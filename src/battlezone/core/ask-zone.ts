import { formatApiDetail } from "../../services/http/api-detail";
import { createAsk, isPageText } from "../../services/http/ask";

/** How the clients of Vazuva Vive ask. A failure says what the server says, else nothing. */
export const askZone = createAsk({
  failureMessage({ statusText, text, data }) {
    const said = [formatApiDetail(data, ""), text].map((words) => words.trim());
    return said.find((words) => words && !isPageText(words)) ?? statusText;
  },
});
