import { useState } from "react";
import type { ZoneFights } from "../../core/clients/zone-fights-client";

/** Whether a fight of the user's was dropped, until they do something else. */
export function useDroppedFight(fights: ZoneFights | undefined) {
  const [seen, setSeen] = useState({ fights, isDropped: false });
  if (fights && seen.fights !== fights) {
    setSeen({ fights, isDropped: seen.isDropped || isFightOff(seen.fights, fights) });
  }
  return {
    isDropped: seen.isDropped,
    forget: () => setSeen((now) => ({ ...now, isDropped: false })),
  };
}

/** Whether a fight of the user's has gone without a result before it was live: the stakes are back. */
function isFightOff(before: ZoneFights | undefined, now: ZoneFights): boolean {
  const gone = before?.current;
  if (!gone?.you_are_in_it || gone.status === "live") return false;
  if ([now.current, ...now.queue].some((match) => match?.id === gone.id)) return false;
  // It may have been decided between two looks: who leaves early loses.
  const { result } = now;
  const isDecided =
    result !== undefined &&
    result.id !== before?.result?.id &&
    result.winner_id !== null &&
    result.sender_id === gone.sender_id &&
    result.recipient_id === gone.recipient_id;
  return !isDecided;
}
