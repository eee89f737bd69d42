import type { Session } from "../../../services/http/session";
import type { ServerKey } from "../../../services/server-data/changes";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { loadOwnRequest } from "./fighters-client";

export const ownRequestKey = ({ deviceKey }: Session): ServerKey => [
  deviceKey,
  "own fighter request",
];

/** The user's own request to be a fighter: all of Vazuva Vive goes by one answer. */
export const useOwnRequest = (session: Session, failed: string, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: ownRequestKey(session),
    ask: () => loadOwnRequest(session),
    failed,
  });
