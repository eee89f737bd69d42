import { useHardwareBack } from "../../../ui/hardware-back";
import type { PrivateZone } from "../../core/clients/zones-client";

interface WayOut {
  zone: PrivateZone;
  /** Another host can be named: the zone is within reach, and its people are on screen. */
  canNameHost: boolean;
  onLeave: () => void;
}

/** How the user leaves a private zone, by its buttons or the phone's. */
export function useWayOut({ zone, canNameHost, onLeave }: WayOut) {
  // Else the server passes the role on.
  const isHeld = isLastHost(zone) && canNameHost;
  function leave() {
    if (!isHeld) onLeave();
  }
  useHardwareBack(leave);
  return {
    /** The others would be left without a host. */
    isHeld,
    leave,
  };
}

/** Whether the others would be left without a host if the user went. */
const isLastHost = ({ you_are_host, people }: PrivateZone): boolean => {
  const others = people.filter(({ is_you }) => !is_you);
  return you_are_host && others.length > 0 && !others.some(({ is_host }) => is_host);
};
