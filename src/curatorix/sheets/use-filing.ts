import type { SingleFind } from "../../services/finds/find";
import { cloneOnce, deleteOnce, moveOnce } from "../../services/finds/find-deeds";
import type { Session } from "../../services/http/session";
import { useSave } from "../../services/use-save";
import { shelfName } from "./other-shelves";

const CALLS = { move: moveOnce, clone: cloneOnce };

export type Filing = keyof typeof CALLS;

interface FilingOptions extends Session {
  findId: string | null;
  onFiled: (find: SingleFind, filing: Filing, shelf: string) => void;
  onDeleted: () => void;
}

/** Moves, clones or deletes a find: one of them at a time. */
export function useFiling({ findId, onFiled, onDeleted, ...session }: FilingOptions) {
  const filing = useSave("Could not update collection");
  const deletion = useSave("Could not delete");
  const id = findId?.trim() ?? "";
  const isBusy = filing.isSaving || deletion.isSaving;
  const calm = () => {
    filing.complain("");
    deletion.complain("");
  };

  return {
    isBusy,
    isDeleting: deletion.isSaving,
    error: filing.error || deletion.error,
    /** Takes the last error away. */
    calm,
    file(action: Filing, typed: string) {
      const shelf = shelfName(typed);
      if (!id || !shelf || isBusy) return;
      calm();
      void filing.save(
        () => CALLS[action](session, id, shelf),
        (find) => onFiled(find, action, shelf),
      );
    },
    remove() {
      if (!id || isBusy) return;
      calm();
      void deletion.save(() => deleteOnce(session, id), onDeleted);
    },
  };
}
