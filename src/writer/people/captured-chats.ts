import type { Session } from "../../services/http/session";
import type { When } from "../../services/server-data/use-answer";
import { replaceItem, usePages } from "../../services/server-data/use-pages";
import { type ContactThread, fetchThreads } from "../../services/writing/threads-client";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "captured chats"] as const;

/** The chats that the keyboard captured, newest first. */
export const useCapturedChats = (session: Session, when?: When) =>
  usePages({
    ...when,
    queryKey: keyOf(session),
    fetchPage: (before) => fetchThreads(session, before),
    failed: { first: "Could not load messages", next: "Could not load more" },
  });

export type CapturedChats = ReturnType<typeof useCapturedChats>;

/** Shows a chat as it is now wherever the captured chats are listed. */
export const replaceCapturedChat = (session: Session, thread: ContactThread): void =>
  replaceItem(keyOf(session), thread);
