import type { Session } from "../../services/http/session";
import type { When } from "../../services/server-data/use-answer";
import { usePages } from "../../services/server-data/use-pages";
import { fetchThreads } from "../../services/writing/threads-client";
import { capturedChatsKey } from "./replace-captured-chat";

/** The chats that the keyboard captured, newest first. */
export const useCapturedChats = (session: Session, when?: When) =>
  usePages({
    ...when,
    queryKey: capturedChatsKey(session),
    fetchPage: (before) => fetchThreads(session, before),
    failed: { first: "Could not load messages", next: "Could not load more" },
  });

export type CapturedChats = ReturnType<typeof useCapturedChats>;
