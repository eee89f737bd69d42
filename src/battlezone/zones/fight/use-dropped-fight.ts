import { useState } from "react";
import type { ZoneFights } from "../../core/clients/zone-fights-client";
import { isFightOff } from "./fight-off";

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
