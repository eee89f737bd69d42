import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useEdit } from "../../services/drafts";
import type { SingleFind } from "../../services/finds/find";
import { updateFindNote } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { createQueue } from "../../services/queue";

const LONGEST_NOTE = 2000;

export interface NoteOptions {
  session: Session;
  find: SingleFind;
  saving: { isSaving: boolean; save: (job: () => Promise<void>) => Promise<void> };
  onSaved: (find: SingleFind) => Promise<void>;
}

/** The user's note on a find. It saves itself when its field or the page is left. */
export function useNote({ session, find, saving, onSaved }: NoteOptions) {
  const saved = find.note.trim();
  const draft = useEdit(saved, session.deviceKey, "note", find.id);
  const [inTurn] = useState(createQueue);
  // Also known between an answer and the drawing of it.
  const onServer = useRef(saved);
  useEffect(() => {
    onServer.current = saved;
  }, [saved]);

  async function saveTyped(): Promise<void> {
    const typed = draft.typed();
    if (typed === undefined) return;
    const note = typed.trim();
    if (note === onServer.current) return draft.saved(typed);
    await saving.save(async () => {
      const changed = await updateFindNote(session, find.id, note);
      onServer.current = note;
      await onSaved(changed);
      draft.saved(typed);
    });
  }
  const save = () => void inTurn(saveTyped);

  // A field that goes with its page doesn't say that it was left.
  const saveOnLeaving = useEffectEvent(save);
  useEffect(() => () => saveOnLeaving(), []);

  return {
    text: draft.text,
    isSaved: draft.text.trim() === saved,
    isSaving: saving.isSaving,
    save,
    // A saved note may be longer: other pages put the mood before it.
    type: (text: string) => draft.type(text.slice(0, Math.max(LONGEST_NOTE, saved.length))),
  };
}
