import { isGone } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { type ContactPersona, fetchContactPersona } from "../../services/persona/persona-client";
import { keptAnswer, readNow, writeNow } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { type ContactThread, fetchThreadMessages } from "../../services/writing/threads-client";

export const LOAD_FAILED = "Could not load this person.";

const keyOf = ({ deviceKey }: Session, threadId: string) =>
  [deviceKey, "contact", threadId] as const;

/** What the server knows of a contact. Its notes are there, if only empty. */
async function loadContactPersona(session: Session, threadId: string): Promise<ContactPersona> {
  const persona = await fetchContactPersona(session, threadId).catch(async (failure) => {
    if (!isGone(failure)) throw failure;
    // Some contacts get their persona with its first change. Who was deleted elsewhere has no chat either.
    await fetchThreadMessages(session, threadId);
    return { instructions: "" };
  });
  return { ...persona, instructions: persona.instructions ?? "" };
}

/** Notes that are missing are not known: there may be some on the server. */
export const useContactPersona = (session: Session, threadId: string) =>
  useAnswer({
    queryKey: keyOf(session, threadId),
    ask: () => loadContactPersona(session, threadId),
    failed: LOAD_FAILED,
  });

/** Asks for a contact behind the page that shows it, and shows it there. */
export const readContactPersona = (session: Session, threadId: string): Promise<ContactPersona> =>
  readNow(keyOf(session, threadId), () => loadContactPersona(session, threadId));

/** Changes a contact, and shows it. Notes that the answer doesn't speak of stay. */
export function changeContactPersona(
  session: Session,
  threadId: string,
  send: () => Promise<ContactPersona>,
): Promise<ContactPersona> {
  const key = keyOf(session, threadId);
  return writeNow(key, async () => {
    const saved = await send();
    const known = keptAnswer<ContactPersona>(key);
    return { ...saved, instructions: saved.instructions ?? known?.instructions };
  });
}

const SHARED_FIELDS = [
  "contact_name",
  "tone",
  "goal",
  "relationship",
  "closeness",
  "voice",
] as const;

/** The chat with what the persona says of its contact; about the rest it keeps its own word. */
export function withPersona(thread: ContactThread, persona: ContactPersona = {}): ContactThread {
  const told = SHARED_FIELDS.filter((field) => persona[field]);
  return { ...thread, ...Object.fromEntries(told.map((field) => [field, persona[field]])) };
}
