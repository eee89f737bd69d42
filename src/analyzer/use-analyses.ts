import type { Session } from "../services/http/session";
import type { ServerKey } from "../services/server-data/changes";
import type { When } from "../services/server-data/use-answer";
import { usePages } from "../services/server-data/use-pages";
import { listCreatorPacks } from "./analyses-client";
import { isWaitingStatus } from "./status-label";

export const analysesKey = ({ deviceKey }: Session): ServerKey => [deviceKey, "analyses"];

const WHILE_ANALYZING_MS = 5000;

/** What the user has had analyzed, newest first. It follows what the server is still at. */
export const useAnalyses = (session: Session, when?: Pick<When, "enabled">) =>
  usePages({
    ...when,
    queryKey: analysesKey(session),
    fetchPage: (before) => listCreatorPacks(session, before),
    failed: { first: "Could not load recent analyses", next: "Could not load more" },
    refetchInterval: (newest) =>
      newest.some(({ status }) => isWaitingStatus(status)) && WHILE_ANALYZING_MS,
  });
