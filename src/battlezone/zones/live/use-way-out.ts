import type { PrivateZone } from "../../core/clients/zones-client";
import { useZoneBack } from "../../core/look/use-zone-back";
import { releaseLiveVisit } from "../../live-video/release-live-visit";
import { isLastHost } from "./last-host";

interface WayOut {
  zone: PrivateZone;
  /** The zone couldn't be read the last time. */
  isOutOfReach: boolean;
  /** What is under way around the zone; "" for nothing. */
  busy: string;
  onLeave: () => void;
}

/** How the user leaves a private zone, by its buttons or the phone's. */
export function useWayOut({ zone, isOutOfReach, busy, onLeave }: WayOut) {
  // Who can't reach the zone can't name a host there either.
  const isHeld = isLastHost(zone) && !isOutOfReach;
  function leave() {
    if (busy || isHeld) return;
    releaseLiveVisit();
    onLeave();
  }
  useZoneBack(true, () => {
    leave();
    return true;
  });
  return {
    /** The others would be left without a host. */
    isHeld,
    leave,
  };
}
