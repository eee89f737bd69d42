import { listFinds } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { useLibrary } from "../use-library";

/** The user's shelves: those that are known from the library, until the server has told the newest. */
export function useOwnShelves(session: Session) {
  const known = useLibrary(session, { enabled: false }).answer?.shelves ?? [];
  const { answer } = useAnswer({
    queryKey: [session.deviceKey, "shelves"],
    // Every page of finds has them all.
    ask: async () => (await listFinds(session, { limit: 1 })).shelves,
    failed: "",
  });
  return answer?.length ? answer : known;
}
