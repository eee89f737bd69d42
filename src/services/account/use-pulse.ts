import type { Session } from "../http/session";
import { useAnswer } from "../server-data/use-answer";
import { fetchPulse } from "./balance-client";

/** What the user can stake on the fights in rooms, as home and the user's own page show it. */
export const usePulse = (session: Session) =>
  useAnswer({
    queryKey: [session.deviceKey, "pulse"],
    ask: () => fetchPulse(session),
    failed: "Could not load your pulse",
  });
