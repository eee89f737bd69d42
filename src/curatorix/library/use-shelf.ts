import type { Find } from "../../services/finds/find";
import { listFinds } from "../../services/finds/finds-client";
import { shownRecords } from "../../services/finds/show-find";
import type { Session } from "../../services/http/session";
import { changeItems, keptItems, type ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import { reloadLibrary } from "../use-library";
import { hasShelfGone, shelfGone } from "./shelf-now";

/** Under which the lists of all shelves are kept. */
const shelvesKey = ({ deviceKey }: Session) => [deviceKey, "library", "shelf"] satisfies ServerKey;

/** The finds on a shelf, newest first. One that has gone can't be loaded, rather than being empty. */
export function useShelf(session: Session, shelf: string) {
  const queryKey: ServerKey = [...shelvesKey(session), shelf];
  return usePages({
    queryKey,
    async fetchPage(before) {
      const page = await listFinds(session, { category: shelf, before });
      if (!hasShelfGone(shelf, page, keptItems(queryKey))) return page;
      reloadLibrary(session);
      throw shelfGone();
    },
    failed: { first: "Could not load shelf", next: "Could not load more" },
  });
}

/** Shows a find on the shelf on which it lies now, and on no other. */
export function showMoved(session: Session, findId: string, shelf: string): void {
  const [find] = shownRecords(session, findId);
  changeItems<Find>(shelvesKey(session), (items) => items.filter(({ id }) => id !== findId));
  if (find) showOnShelf(session, find, shelf);
}

/** Shows a find that has come to a shelf, which may be opened only now, by a read that doesn't know of it yet. */
export function showOnShelf(session: Session, find: Find, shelf: string): void {
  const withFind = (items: Find[]) => {
    const others = items.filter(({ id }) => id !== find.id);
    const isNewer = ({ created_at }: Find) => created_at > find.created_at;
    const older = others.filter((other) => !isNewer(other));
    return [...others.filter(isNewer), { ...find, category: shelf }, ...older];
  };
  changeItems<Find>([...shelvesKey(session), shelf], withFind);
}
