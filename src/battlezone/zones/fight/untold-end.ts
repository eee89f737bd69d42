import type { ZoneFights } from "../../core/clients/zone-fights-client";
import { ownMatches } from "./told-deeds";

/**
 * What became of a fight of the user's that has gone without a result: it was dropped, and the stakes are back, or
 * others have fought since its end. Null while there is nothing to tell.
 */
export function untoldEnd(
  before: ZoneFights | undefined,
  now: ZoneFights,
): "dropped" | "missed" | null {
  const gone = before?.current;
  if (!gone?.you_are_in_it || ownMatches(now).some(({ id }) => id === gone.id)) return null;
  const { result } = now;
  const isNew = result !== undefined && result.id !== before?.result?.id;
  const isOwn =
    isNew && result.sender_id === gone.sender_id && result.recipient_id === gone.recipient_id;
  const wasLive = gone.status === "live";
  // Who leaves early loses, and reads so.
  if (isOwn && (wasLive || result.winner_id !== null)) return null;
  return wasLive || (isNew && !isOwn) ? "missed" : "dropped";
}
