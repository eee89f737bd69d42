/** Tells the people among the captured chats, and what they are called. */
import type { ContactThread } from "../../services/writing/threads-client";
import { isInAppSuggestPackage } from "../app-packages";
import { CHAT_CHROME_WORDS } from "./chat-chrome-words";
import { WRITER_OPERATIONS } from "./writer-operations";

type Named = Pick<ContactThread, "contact_name" | "title">;

/** The title counts only where there is no contact name at all, not where that is blank. */
export const threadName = ({ contact_name, title }: Named): string =>
  (contact_name || title || "").trim();

export const personLabel = (thread: Named): string => threadName(thread) || "Unknown contact";

/** Whether a chat is with somebody, rather than with this app or with a label of a chat app. */
export function isSuggestPerson(thread: Named & Pick<ContactThread, "app_package">): boolean {
  const appPackage = thread.app_package?.trim();
  const name = threadName(thread).toLowerCase();
  if (!appPackage || isInAppSuggestPackage(appPackage) || !name) return false;
  if (WRITER_OPERATIONS.has(name) || CHAT_CHROME_WORDS.has(name)) return false;
  return !name.startsWith("go back") && !name.startsWith("navigate ");
}
