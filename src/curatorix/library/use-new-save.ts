import { useDraft } from "../../services/drafts";
import { makeOnce } from "../../services/finds/find-deeds";
import { moveLater } from "../../services/finds/find-texts";
import { createFind, moveFind, type NewFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { useSave } from "../../services/use-save";

export const isLink = (text: string): boolean => /^https?:\/\/\S/i.test(text.trim());

const newFind = (text: string): NewFind => ({
  [isLink(text) ? "url" : "text"]: text,
  source_app: "kiru",
});

/** The link or note that the user types to keep: on this shelf, or wherever KIRU puts it. */
export function useNewSave(session: Session, shelf = "") {
  const draft = useDraft(session.deviceKey, "new save", shelf);
  const { isSaving, error, complain, save } = useSave("Could not save");

  async function keep(text: string): Promise<void> {
    const wanted = newFind(text);
    const { id } = await makeOnce(session, `new on ${shelf}`, wanted, createFind, (find) =>
      wanted.url ? find.url === wanted.url : find.text === wanted.text,
    );
    draft.sent(text);
    if (shelf) await moveFind(session, id, shelf).catch(() => moveLater(session, id, shelf));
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
