import type { Session } from "../../services/http/session";
import { removeItem, replaceItem } from "../../services/server-data/changes";
import type { ContactThread } from "../../services/writing/threads-client";

export const capturedChatsKey = ({ deviceKey }: Session) => [deviceKey, "captured chats"] as const;

/** Shows a chat as it is now wherever the captured chats are listed. */
export const replaceCapturedChat = (session: Session, thread: ContactThread): void =>
  replaceItem(capturedChatsKey(session), thread);

/** Takes a chat out of all lists of the captured chats. */
export const removeCapturedChat = (session: Session, threadId: string): void =>
  removeItem(capturedChatsKey(session), threadId);
