import { useEffect, useEffectEvent, useState } from "react";
import { onAppActive } from "../../platform/app-life/app-state";
import { createQueue } from "../../platform/queue";
import type { SingleFind } from "../../services/finds/find";
import { findTexts, saveLeftTexts, textsOfFind } from "../../services/finds/find-texts";
import { findKey } from "../../services/finds/show-find";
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
    key: findKey(session, find.id),
    saved,
  });
  const [inTurn] = useState(createQueue);
  const save = () => {
    if (isEdited) void inTurn(() => saving.save(edit.save));
  };

  // What the server has refused before is told here.
  const saveLeft = useEffectEvent(save);
  useEffect(() => saveLeft(), []);

  // A field that goes with its page, or that another app covers, doesn't say that it was left.
  const saveOnLeaving = useEffectEvent(() => void saveLeftTexts(session, find.id));
  useEffect(() => {
    const stop = onAppActive((isActive) => isActive || saveOnLeaving());
    return () => {
      stop();
      saveOnLeaving();
    };
  }, []);

  return {
    text: texts.note,
    isSaved: !isEdited,
    isSaving: saving.isSaving,
    save,
    type: (text: string) => edit.type("note", text),
  };
}
