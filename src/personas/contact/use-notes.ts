import { useState } from "react";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { type ContactPersona, patchContactPersona } from "../../services/persona/persona-client";
import type { createQueue } from "../../services/queue";
import { useSave } from "../../services/use-save";
import { changeContactPersona, loadContactPersona } from "./contact-persona";

interface NotesOptions {
  session: Session;
  threadId: string;
  /** As the server holds them; missing while that isn't known. */
  saved: string | undefined;
  /** Does what changes the contact one after the other. */
  inTurn: ReturnType<typeof createQueue>;
  onSaved: (persona: ContactPersona) => void;
}

/** The user's notes about a contact: what the server holds until the user types. */
export function useNotes({ session, threadId, saved, inTurn, onSaved }: NotesOptions) {
  const [typed, setTyped] = useState<string | null>(null);
  const { save, ...state } = useSave("Could not save. Try again.");
  const draft = typed ?? saved ?? "";

  /** Puts notes that the user has never seen above what was typed in their place. */
  async function findUnseen(): Promise<string> {
    const persona = await loadContactPersona(session, threadId).catch((failure) => {
      // Some contacts get their persona with its first change.
      if (failure instanceof ApiError && failure.status === 404) return { instructions: "" };
      throw failure;
    });
    const unseen = persona.instructions ? `${persona.instructions}\n` : "";
    setTyped((now) => now && unseen + now);
    changeContactPersona(session, threadId, () => persona);
    return unseen;
  }

  return {
    ...state,
    draft,
    type: setTyped,
    isDirty: draft.trim() !== (saved ?? "").trim(),
    save: () =>
      save(() =>
        inTurn(async () => {
          const unseen = saved === undefined ? await findUnseen() : "";
          const instructions = (unseen + draft).trim();
          const answer = await patchContactPersona(session, threadId, { instructions });
          const persona = { ...answer, instructions: answer.instructions ?? instructions };
          changeContactPersona(session, threadId, () => persona);
          onSaved(persona);
          // What was typed meanwhile stays.
          setTyped((now) => (now?.trim() === instructions ? null : now));
        }),
      ),
    /** Goes back to the notes of the server, unless the user has typed on since `text`. */
    discard: (text: string) => setTyped((now) => (now === text ? null : now)),
  };
}
