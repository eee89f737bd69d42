import { ask } from "../http/ask";
import { path, query } from "../http/path";
import { bareList, id, moment, pageOf, recordReader, text } from "../http/record-reader";
import type { Session } from "../http/session";

/** A chat that the keyboard captured. */
const readThread = recordReader({
  id,
  app_package: text,
  contact_name: text,
  title: text,
  tone: text,
  goal: text,
  relationship: text,
  closeness: text,
  voice: text,
  /** What the chat is about, in a few lines. */
  summary: text,
  last_active_at: (sent) => (sent ? moment(sent) : null),
});
export type ContactThread = ReturnType<typeof readThread>;

/** The role is "me" for the user's own lines. */
const readMessage = recordReader({ id, role: text, text });
export type ThreadMessage = ReturnType<typeof readMessage>;

export const fetchThreads = (session: Session, before?: string | null) =>
  ask(session, "GET", path`/api/v1/threads${query({ before })}`, pageOf(readThread));

export const fetchThreadMessages = (session: Session, threadId: string) =>
  ask(session, "GET", path`/api/v1/threads/${threadId}/messages`, bareList(readMessage));

export const patchThread = (session: Session, threadId: string, fields: Partial<ContactThread>) =>
  ask(session, "PATCH", path`/api/v1/threads/${threadId}`, readThread, { body: fields });
