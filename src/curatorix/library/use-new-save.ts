import { useDraft } from "../../services/drafts";
import { readFind } from "../../services/finds/find";
import { keepTyped } from "../../services/finds/find-deeds";
import type { Session } from "../../services/http/session";
import { tellDone } from "../../services/tell-done";
import { useSave } from "../../services/use-save";
import { showOnShelf } from "./use-shelf";

/** The link or note that the user types to keep: on this shelf, or wherever KIRU puts it. */
export function useNewSave(session: Session, shelf = "") {
  const draft = useDraft(session.deviceKey, "new save", shelf);
  const { isSaving, error, complain, save } = useSave("Could not save");

  async function keep(text: string): Promise<void> {
    const onMade = () => draft.sent(text);
    const find = await keepTyped(session, `new on ${shelf}`, text, { shelf, onMade });
    if (shelf) showOnShelf(session, readFind(find), shelf);
    else tellDone(session, "Saved to Curatorix");
  }

  return {
    text: draft.text,
    isSaving,
    error,
    complain,
    type(text: string): void {
      complain("");
      draft.type(text);
    },
    /** `onSaved` hears only of what ends while the field is still there. */
    send(onSaved: () => void): void {
      const text = draft.get().trim();
      if (text) void save(() => keep(text), onSaved);
      else complain("Paste a link or a note.");
    },
  };
}
