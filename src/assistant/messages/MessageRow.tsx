import type { Session } from "../../services/http/session";
import type { AssistantMessage } from "../assistant-client";

export interface MessageRowProps extends Session {
  message: AssistantMessage;
  /** The task that it belongs to. */
  threadId: string;
  /** The assistant may write as the user does. */
  cloneAccepted: boolean;
  isBusy: boolean;
  /** Whose calendar takes an event; "" when no mail is connected. */
  accountEmail: string;
  onOpenSource: (link: string) => void;
  onAcceptClone: () => void;
  /** The message has changed: its mail was sent, or its event added. */
  onChange: (threadId: string, message: AssistantMessage) => void;
  onError: (threadId: string, error: string) => void;
}

/** One message, with what can be done about it. */
export function MessageRow(_: MessageRowProps) {
  return null;
}
