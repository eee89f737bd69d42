/*
 * Joins the thread that the caller passes with the persona loaded for it, and returns the state
 * and actions of one contact's page. Notes, renaming and deletion share one saves object, so each
 * can see what else is being saved. Rename and delete also run through notes.inTurn, which puts
 * them in one queue with the notes. What a save brings back goes through tellShell to the caller.
 */
import { useState } from "react";
import { useSteady } from "../../platform/steady";
import { answerOrLook, newsBefore, removeOrLook } from "../../services/answer-or-look";
import { useDraft, useDrafts } from "../../services/drafts";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import {
  type ContactPersona,
  deleteContactPersona,
  fetchContactPersona,
  patchContactPersona,
} from "../../services/persona/persona-client";
import { useSaves } from "../../services/use-saves";
import { type ContactThread, fetchThreadMessages } from "../../services/writing/threads-client";
import { oneSpaced } from "../../words/one-spaced";
import {
  changeContactPersona,
  LOAD_FAILED,
  readContactPersona,
  useContactPersona,
  withPersona,
} from "./contact-persona";
import { useNotes } from "./use-notes";

export interface ContactOptions extends Session {
  thread: ContactThread;
  /** Hears of the contact as it was saved. */
  onThreadUpdated: (thread: ContactThread) => void;
  onDeleted: () => void;
}

/** One person whom the user writes with: what is known of them, and all that can be changed. */
export function useContact({ thread, onThreadUpdated, onDeleted, ...session }: ContactOptions) {
  const { answer: persona, error, isFirstLoad, reload } = useContactPersona(session, thread.id);
  const contact = withPersona(thread, persona);
  // A contact_name of "" and a title of " Diya " give "Diya"; with both empty it is "Them".
  const name = (contact.contact_name || contact.title).trim() || "Them";

  // A save can end after the thread has got another name.
  const { tellShell } = useSteady({
    // The title is laid over the merged thread last. A save of notes passes none and keeps the
    // thread's title, while a rename passes the new name.
    tellShell: (saved: ContactPersona, title = thread.title) =>
      onThreadUpdated({ ...withPersona(thread, saved), title }),
  });

  const saves = useSaves();
  const { saving, complain, save } = saves;
  const notes = useNotes({
    session,
    saves,
    threadId: thread.id,
    saved: persona?.instructions,
    onSaved: tellShell,
  });

  const nameDraft = useDraft(session.deviceKey, "contact name", thread.id);
  // Only undefined means that no name is being changed, so an empty string still counts as naming.
  const isNaming = useDrafts(() => String(nameDraft.typed() !== undefined)) === "true";

  const [asksToDelete, setAsksToDelete] = useState(false);
  /** Not with notes from another phone that the user hasn't seen. */
  async function removeAsShown(): Promise<void> {
    // Compares the notes read now with those this page loaded, not with what is typed. Empty notes
    // never hold up the removal, nor do notes that the page couldn't load.
    const now = await newsBefore(
      () => readContactPersona(session, thread.id),
      ({ instructions }) =>
        Boolean(instructions) && notes.isKnown && instructions !== persona?.instructions,
    );
    // Thrown before the delete request, so the contact is still there.
    if (now) throw new ApiError(409, "There are new notes on this person. Look at them first.");
    await deleteContactPersona(session, thread.id);
  }

  // In error, a failed save comes before the notes' own error. A failed load shows there only once
  // the notes are known; until then it goes to loadError.
  return {
    thread: contact,
    name,
    isLoading: isFirstLoad,
    error: saves.error || notes.error || (notes.isKnown ? error : ""),
    /** Why the notes aren't known; missing while they are on their way, too. */
    loadError: notes.isKnown || isFirstLoad ? "" : error || LOAD_FAILED,
    load: reload,

    notes,

    naming: {
      /** Null while the name isn't being changed. */
      draft: isNaming ? nameDraft.text : null,
      type: nameDraft.type,
      isSaving: saving.includes("name"),
      start() {
        complain("");
        // Writing the draft is what opens the field, as isNaming follows from it.
        nameDraft.type(name);
      },
      /** For the page's own Back: a name that was never given to Save goes. */
      leave() {
        // These two shadow the outer ones and concern the name only. A draft that is being saved
        // or has failed stays, so it can be tried again; a blank one goes along with its
        // complaint.
        const { error, complain } = saves.about("name");
        if (nameDraft.get().trim() === "") complain("");
        else if (saving.includes("name") || error) return;
        nameDraft.forget();
      },
      save() {
        complain("");
        // Kept beside the cleaned name, because the draft is told what was typed and not what was
        // sent.
        const typed = nameDraft.get();
        const wanted = oneSpaced(typed);
        if (wanted === "") return saves.about("name").complain("Write a name");
        if (saving.includes("delete")) return;
        // An unchanged name closes the field without a request.
        if (wanted === name) return nameDraft.forget();
        void save("name", "Could not rename. Try again.", () =>
          notes.inTurn(async () => {
            const rename = () =>
              answerOrLook(
                () => patchContactPersona(session, thread.id, { contact_name: wanted }),
                async () => {
                  // Null tells that the server doesn't hold the wanted name.
                  const now = await fetchContactPersona(session, thread.id);
                  return now.contact_name === wanted ? now : null;
                },
              );
            const renamed = await changeContactPersona(session, thread.id, async () => {
              const answer = await rename();
              // An answer without a name gets the wanted one, so the title below is never empty.
              return { ...answer, contact_name: answer.contact_name || wanted };
            });
            tellShell(renamed, renamed.contact_name);
            // Gets the text from when Save was pressed, as the field may hold newer typing by now.
            nameDraft.saved(typed);
          }),
        );
      },
    },

    removal: {
      isAsked: asksToDelete,
      isRunning: saving.includes("delete"),
      ask() {
        complain("");
        // Asking to delete ends the renaming, so the two are not open together.
        nameDraft.forget();
        setAsksToDelete(true);
      },
      keep() {
        if (!saving.includes("delete")) setAsksToDelete(false);
      },
      confirm() {
        // The counterpart of the check in naming.save: a rename and a removal don't start over
        // each other.
        if (saving.includes("name")) return;
        void save("delete", "Could not delete. Try again.", async () => {
          await notes.inTurn(() =>
            // Their chat tells, as somebody may never have got a persona.
            removeOrLook(removeAsShown, () => fetchThreadMessages(session, thread.id)),
          );
          // A failed removal throws past these two calls, so the notes' draft and the page stay.
          notes.forget();
          onDeleted();
        });
      },
    },

    pull() {
      complain("");
      return reload();
    },
  };
}

export type Contact = ReturnType<typeof useContact>;
