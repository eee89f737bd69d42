import { listFinds } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import type { ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";

export const shelfKey = ({ deviceKey }: Session, shelf: string): ServerKey => [
  deviceKey,
  "library",
  "shelf",
  shelf,
];

/** The finds on a shelf, newest first. */
export const useShelf = (session: Session, shelf: string) =>
  usePages({
    queryKey: shelfKey(session, shelf),
    fetchPage: (before) => listFinds(session, { category: shelf, before }),
    failed: { first: "Could not load shelf", next: "Could not load more" },
  });
