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
  if (!before) return null;
  const { current, queue, result: last } = before;
  const line = current ? [current, ...queue] : queue;
  const left = ownMatches(now);
  const place = line.findIndex((one) => one.you_are_in_it && left.every(({ id }) => id !== one.id));
  const gone = line[place];
  if (!gone) return null;
  const wasLive = gone.status === "live";
  const { result } = now;
  // What came before it tells nothing of it.
  const isNews = result && [last, ...line.slice(0, place)].every((one) => one?.id !== result.id);
  if (!isNews) return wasLive ? "missed" : "dropped";
  const isOwn = result.sender_id === gone.sender_id && result.recipient_id === gone.recipient_id;
  if (!isOwn) return "missed";
  // Who leaves early loses, and reads so.
  return wasLive || result.winner_id !== null ? null : "dropped";
}
