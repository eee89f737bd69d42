import { useState } from "react";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { type ContactPersona, patchContactPersona } from "../../services/persona/persona-client";
import { useSave } from "../own/use-save";
import { keepContactPersona, loadContactPersona } from "./contact-persona";

interface NotesOptions {
  session: Session;
  threadId: string;
  /** As the server holds them; missing while that isn't known. */
  saved: string | undefined;
  onSaved: (persona: ContactPersona) => void;
}

/** The user's notes about a contact: what the server holds until the user types. */
export function useNotes({ session, threadId, saved, onSaved }: NotesOptions) {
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
    keepContactPersona(session, threadId, persona);
    return unseen;
  }

  return {
    ...state,
    draft,
    type: setTyped,
    isDirty: draft.trim() !== (saved ?? "").trim(),
    save: () =>
      save(async () => {
        const unseen = saved === undefined ? await findUnseen() : "";
        const notes = (unseen + draft).trim();
        const persona = await patchContactPersona(session, threadId, { instructions: notes });
        onSaved({ ...persona, instructions: persona.instructions ?? notes });
        // What was typed meanwhile stays.
        setTyped((now) => (now?.trim() === notes ? null : now));
      }),
    /** Goes back to the notes of the server, unless the user has typed on since `text`. */
    discard: (text: string) => setTyped((now) => (now === text ? null : now)),
  };
}
