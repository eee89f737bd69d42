import { useEffect, useEffectEvent } from "react";
import { useSeen } from "../../../ui/user-here";
import type { DetectEvent } from "./detect-event";
import type { DetectMode } from "./native-detect";
import { watchCamera } from "./watch-camera";

/**
 * Looks through the camera while `isActive` and the user sees its screen. `begin` gives who hears what is
 * seen, anew for each time that it begins; another `turn` begins anew too.
 */
export function useCameraWatch(
  mode: DetectMode,
  isActive: boolean,
  begin: () => (event: DetectEvent) => void,
  turn = 0,
): void {
  const isWatching = useSeen() && isActive;
  const latestBegin = useEffectEvent(begin);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a turn has no other use.
  useEffect(() => {
    if (isWatching) return watchCamera(mode, () => latestBegin());
  }, [mode, isWatching, turn]);
}
