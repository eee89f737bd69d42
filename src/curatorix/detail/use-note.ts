import { useEffect, useEffectEvent, useState } from "react";
import { createQueue } from "../../platform/queue";
import type { SingleFind } from "../../services/finds/find";
import {
  findEdits,
  findPlace,
  findTexts,
  saveLeftTexts,
  textsOfFind,
} from "../../services/finds/find-texts";
import type { Session } from "../../services/http/session";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";

export interface NoteOptions {
  session: Session;
  find: SingleFind;
  saving: { isSaving: boolean; save: (job: () => Promise<unknown>) => Promise<unknown> };
}

/** The user's note on a find. It saves itself when its field or the page is left. */
export function useNote({ session, find, saving }: NoteOptions) {
  const saved = textsOfFind(find);
  const {
    texts = saved,
    isEdited,
    ...edit
  } = useSavedTexts({
    ...findTexts(session, find.id),
    place: findPlace(session, find.id),
    saved,
  });
  const [inTurn] = useState(createQueue);
  const save = () => {
    if (isEdited) void inTurn(() => saving.save(edit.save));
  };

  // A shelf that was chosen before may still be missing: here the user sees why, and can choose anew.
  const saveShelf = useEffectEvent(() => {
    if (findEdits(session, find.id).get().shelf) save();
  });
  useEffect(() => saveShelf(), []);

  // A field that goes with its page doesn't say that it was left.
  const saveOnLeaving = useEffectEvent(() => void saveLeftTexts(session, find.id));
  useEffect(() => () => saveOnLeaving(), []);

  return {
    text: texts.note,
    isSaved: !isEdited,
    isSaving: saving.isSaving,
    save,
    type: (text: string) => edit.type("note", text),
  };
}
