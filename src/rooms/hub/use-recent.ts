import { listRecentZones } from "../../battlezone/core/clients/zones-client";
import type { Session } from "../../services/http/session";
import { listRecentRoomShares } from "../../services/rooms/room-notices-client";
import { useAnswer } from "../../services/server-data/use-answer";

const EVERY_MS = 8_000;

/** What has happened lately in the user's rooms, asked for again and again while it shows. */
export function useRecent(session: Session) {
  const shares = useAnswer({
    queryKey: [session.deviceKey, "recent shares"],
    ask: () => listRecentRoomShares(session),
    refetchInterval: EVERY_MS,
    failed: "Could not load what was shared",
  });
  const zones = useAnswer({
    queryKey: [session.deviceKey, "recent zones"],
    ask: () => listRecentZones(session),
    refetchInterval: EVERY_MS,
    failed: "Could not load private zones",
  });
  // A failure is silent: the next answer is never far.
  return {
    shares: shares.answer ?? [],
    zones: zones.answer ?? [],
    reload: () => Promise.all([shares.reload(), zones.reload()]),
  };
}
