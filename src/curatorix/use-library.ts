import { listFinds } from "../services/finds/finds-client";
import type { Session } from "../services/http/session";
import { useAnswer, type When } from "../services/server-data/use-answer";

/**
 * The newest finds and the summaries of all shelves. They are known from one opening to the next,
 * and asked for again when something in the library has changed.
 */
export const useLibrary = (session: Session, when: When = {}) =>
  useAnswer({
    staleTime: Number.POSITIVE_INFINITY,
    ...when,
    queryKey: [session.deviceKey, "library"],
    ask: () => listFinds(session),
    failed: "Could not load finds",
  });
