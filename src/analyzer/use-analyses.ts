import type { Session } from "../services/http/session";
import type { When } from "../services/server-data/use-answer";
import { usePages } from "../services/server-data/use-pages";
import { listCreatorPacks } from "./analyses-client";

/** What the user has had analyzed, newest first. */
export const useAnalyses = (session: Session, when?: When) =>
  usePages({
    ...when,
    queryKey: [session.deviceKey, "analyses"],
    fetchPage: (before) => listCreatorPacks(session, before),
    failed: { first: "Could not load analyses", next: "Could not load more" },
  });
