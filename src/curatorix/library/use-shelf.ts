import type { Find } from "../../services/finds/find";
import { listFinds } from "../../services/finds/finds-client";
import type { PagedList } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import {
  changeItems,
  changes,
  removeItem,
  type ServerKey,
} from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";

/** Under which the lists of all shelves are kept. */
const shelvesKey = ({ deviceKey }: Session) => [deviceKey, "library", "shelf"] satisfies ServerKey;

/** The finds on a shelf, newest first. */
export const useShelf = (session: Session, shelf: string) =>
  usePages({
    queryKey: [...shelvesKey(session), shelf],
    fetchPage: (before) => listFinds(session, { category: shelf, before }),
    failed: { first: "Could not load shelf", next: "Could not load more" },
  });

/** Shows a find on the shelf on which it lies now, and on no other. */
export function showMoved(session: Session, findId: string, shelf: string): void {
  const find = listedFind(session, findId);
  removeItem(shelvesKey(session), findId);
  if (!find) return;
  changeItems<Find>([...shelvesKey(session), shelf], (items) => {
    const others = items.filter(({ id }) => id !== findId);
    const isNewer = ({ created_at }: Find) => created_at > find.created_at;
    const older = others.filter((other) => !isNewer(other));
    return [...others.filter(isNewer), { ...find, category: shelf }, ...older];
  });
}

function listedFind({ deviceKey }: Session, findId: string): Find | undefined {
  let find: Find | undefined;
  changes.tell((answers) => {
    const lists = answers.getQueriesData<PagedList<Find> | null>({
      queryKey: [deviceKey, "library"],
    });
    find = lists.flatMap(([, list]) => list?.items ?? []).find(({ id }) => id === findId);
  });
  return find;
}
