import { readFind, type SingleFind } from "../../services/finds/find";
import { cloneOnce, deleteOnce, moveOnce } from "../../services/finds/find-deeds";
import type { Session } from "../../services/http/session";
import { tellDone } from "../../services/tell-done";
import { useSaves } from "../../services/use-saves";
import { isolated } from "../../words/isolated";
import { needShelf } from "../library/shelf-now";
import { showOnShelf } from "../library/use-shelf";

const CALLS = { move: moveOnce, clone: cloneOnce };

export type Filing = keyof typeof CALLS;

interface FilingOptions extends Session {
  findId: string | null;
  /** The user's shelves, as far as they are known. */
  shelves: readonly { category: string }[];
  onFiled: (find: SingleFind, filing: Filing, shelf: string) => void;
  onDeleted: () => void;
}

/** Moves, clones or deletes a find: one of them at a time. */
export function useFiling({ findId, shelves, onFiled, onDeleted, ...session }: FilingOptions) {
  const { busy, error, complain, save } = useSaves({ oneAtATime: true });
  const id = findId?.trim() ?? "";
  const isKnown = (shelf: string) => shelves.some(({ category }) => category === shelf);

  return {
    isBusy: busy !== "",
    isDeleting: busy === "delete",
    error,
    /** Takes the last error away. */
    calm: () => complain(""),
    file(action: Filing, shelf: string) {
      if (!id || !shelf) return;
      void save(
        action,
        "Could not update collection",
        async () => {
          if (isKnown(shelf)) await needShelf(session, shelf);
          const filed = await CALLS[action](session, id, shelf);
          // After a move its new shelf opens.
          if (action === "clone") {
            showOnShelf(session, readFind(filed), shelf);
            tellDone(session, `Cloned to ${isolated(shelf)}`);
          }
          return filed;
        },
        (find) => onFiled(find, action, shelf),
      );
    },
    remove() {
      if (id) void save("delete", "Could not delete", () => deleteOnce(session, id), onDeleted);
    },
  };
}
