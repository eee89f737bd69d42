import { listFinds } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import type { ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";

/** Under which the lists of all shelves are kept. */
export const shelvesKey = ({ deviceKey }: Session) =>
  [deviceKey, "library", "shelf"] satisfies ServerKey;

/** The finds on a shelf, newest first. */
export const useShelf = (session: Session, shelf: string) =>
  usePages({
    queryKey: [...shelvesKey(session), shelf],
    fetchPage: (before) => listFinds(session, { category: shelf, before }),
    failed: { first: "Could not load shelf", next: "Could not load more" },
  });
