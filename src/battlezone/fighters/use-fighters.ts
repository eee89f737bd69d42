import type { Session } from "../../services/http/session";
import { changeAnswer } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { type FighterRequest, listWaitingRequests } from "../core/clients/fighters-client";
import { useFighterList } from "../core/clients/use-fighter-list";
import { ownRequestKey, useOwnRequest } from "../core/clients/use-own-request";

const failed = "Could not load fighters";
const NOBODY: never[] = [];

export type FighterLists = ReturnType<typeof useFighters>;

/** The fighters, the user's own request to be one, and for the staff those who wait for them. */
export function useFighters(session: Session, staff: Session | null) {
  const own = useOwnRequest(session, failed);
  const roster = useFighterList(session);
  const claims = useAnswer({
    queryKey: [session.deviceKey, "claimed lifts"],
    ask: async () => (staff ? listWaitingRequests(staff) : NOBODY),
    failed: "Could not load requests",
  });
  const lists = [own, roster, claims];
  return {
    own: own.answer ?? null,
    isFighter: own.answer?.squat_verified === true,
    fighters: roster.answer ?? NOBODY,
    /** Null for everybody but the staff. */
    waiting: staff && (claims.answer ?? NOBODY),
    /** Else nobody can say that no one waits. */
    areClaimsKnown: !claims.error,
    /** Nothing shows before there is everything. */
    isComplete: lists.every(({ answer }) => answer !== undefined),
    isLoading: lists.some(({ isLoading }) => isLoading),
    /** Whether there is nobody to show, the roster alone can tell. */
    errorBelow: (shown: readonly unknown[]) =>
      own.error || roster.errorBelow(shown) || claims.error,
    reload: () => Promise.all(lists.map(({ reload }) => reload())),

    /** Shows what the server has told since. */
    showOwn: (request: FighterRequest) => changeAnswer(ownRequestKey(session), () => request),
  };
}
