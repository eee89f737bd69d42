import type { Session } from "../services/http/session";
import type { ServerKey } from "../services/server-data/changes";
import type { When } from "../services/server-data/use-answer";
import { usePages } from "../services/server-data/use-pages";
import { listCreatorPacks } from "./analyses-client";

export const analysesKey = ({ deviceKey }: Session): ServerKey => [deviceKey, "analyses"];

/** What the user has had analyzed, newest first. */
export const useAnalyses = (session: Session, when?: When) =>
  usePages({
    ...when,
    queryKey: analysesKey(session),
    fetchPage: (before) => listCreatorPacks(session, before),
    failed: { first: "Could not load recent analyses", next: "Could not load more" },
  });
