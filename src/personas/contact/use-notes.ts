import type { Session } from "../../services/http/session";
import { type ContactPersona, patchContactPersona } from "../../services/persona/persona-client";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import type { Saves } from "../../services/use-saves";
import { changeContactPersona, readContactPersona } from "./contact-persona";

interface NotesOptions {
  session: Session;
  /** Of the contact's page. */
  saves: Saves;
  threadId: string;
  /** As the server holds them; missing while that isn't known. */
  saved: string | undefined;
  onSaved: (persona: ContactPersona) => void;
}

const FAILED = "Could not save. Try again.";

const textsOf = (notes = "") => ({ notes });

/** The user's notes about a contact: what the server holds until the user types. */
export function useNotes({ session, saves, threadId, saved, onSaved }: NotesOptions) {
  const edited = useSavedTexts({
    key: [session.deviceKey, "contact", threadId],
    saved: saved === undefined ? undefined : textsOf(saved),
    async read() {
      const { instructions } = await readContactPersona(session, threadId);
      return textsOf(instructions);
    },
    async write({ notes }) {
      const persona = await changeContactPersona(session, threadId, async () => {
        const answer = await patchContactPersona(session, threadId, { instructions: notes });
        return { ...answer, instructions: answer.instructions ?? notes };
      });
      onSaved(persona);
      return textsOf(persona.instructions);
    },
  });

  return {
    isSaving: saves.saving.includes("notes"),
    isKnown: saved !== undefined,
    error: edited.error(FAILED),
    draft: edited.texts?.notes ?? "",
    type: (text: string) => edited.type("notes", text),
    isDirty: edited.isEdited,
    save: () => void saves.save("notes", FAILED, edited.save),
    /** Does what else changes the contact, one after the other. */
    inTurn: edited.inTurn,
    forget: edited.forget,
    leave: edited.leave,
  };
}
