import { useHardwareBack } from "../../../ui/hardware-back";
import type { PrivateZone } from "../../core/clients/zones-client";
import { releaseLiveVisit } from "../../live-video/release-live-visit";
import { isLastHost } from "./last-host";

interface WayOut {
  zone: PrivateZone;
  /** Another host can be named: the zone is within reach, and its people are on screen. */
  canNameHost: boolean;
  /** What is under way around the zone; "" for nothing. */
  busy: string;
  onLeave: () => void;
}

/** How the user leaves a private zone, by its buttons or the phone's. */
export function useWayOut({ zone, canNameHost, busy, onLeave }: WayOut) {
  // Else the server passes the role on.
  const isHeld = isLastHost(zone) && canNameHost;
  function leave() {
    if (busy || isHeld) return;
    releaseLiveVisit();
    onLeave();
  }
  useHardwareBack(leave);
  return {
    /** The others would be left without a host. */
    isHeld,
    leave,
  };
}
