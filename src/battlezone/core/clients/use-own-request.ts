import type { Session } from "../../../services/http/session";
import type { ServerKey } from "../../../services/server-data/changes";
import { serverData } from "../../../services/server-data/server-data";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { type FighterRequest, loadOwnRequest } from "./fighters-client";

export const ownRequestKey = ({ deviceKey }: Session): ServerKey => [
  deviceKey,
  "own fighter request",
];

/** The user's own request to be a fighter: all of Vazuva Vive goes by one answer. */
export function useOwnRequest(session: Session, failed: string, when: When = {}) {
  const queryKey = ownRequestKey(session);
  return useAnswer({
    ...when,
    queryKey,
    // Nobody takes a request back. Who is told later that there is none keeps what they have open.
    ask: async () =>
      (await loadOwnRequest(session)) ?? serverData.getQueryData<FighterRequest>(queryKey) ?? null,
    failed,
  });
}
