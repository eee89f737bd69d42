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
  const wasLive = gone.status === "live";
  const { result } = now;
  if (!result || result.id === before?.result?.id) return wasLive ? "missed" : "dropped";
  const isOwn = result.sender_id === gone.sender_id && result.recipient_id === gone.recipient_id;
  if (!isOwn) return "missed";
  // Who leaves early loses, and reads so.
  return wasLive || result.winner_id !== null ? null : "dropped";
}
