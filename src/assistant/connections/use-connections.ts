import type { Session } from "../../services/http/session";
import type { Conversation } from "../conversation";

/** What the assistant may use of the user's: texts, the calendar, mail, and a budget to mind. */
export function useConnections(
  _session: Session,
  _conversation: Conversation,
  /** The server has posted a notice about the budget into that task. */
  _onNotice: (threadId: string) => Promise<void>,
) {
  return {
    areTextsOn: false,
    gmailEmail: "",
  };
}

export type Connections = ReturnType<typeof useConnections>;
