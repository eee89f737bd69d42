import { useEffect, useEffectEvent } from "react";
import { useOnScreen } from "../../core/on-screen";
import { useUserHere } from "../../core/user-here";
import type { DetectEvent } from "./detect-event";
import type { DetectMode } from "./native-detect";
import { watchCamera } from "./watch-camera";

/** Whether there is somebody to look at: out of sight and in the background nobody is. */
export function useWatching(isActive: boolean): boolean {
  const isOnScreen = useOnScreen();
  return useUserHere() && isOnScreen && isActive;
}

/**
 * Looks through the camera while `isActive` and somebody is there. `begin` gives who hears what is seen, anew
 * for each time that it begins; another `turn` begins anew too.
 */
export function useCameraWatch(
  mode: DetectMode,
  isActive: boolean,
  begin: () => (event: DetectEvent) => void,
  turn = 0,
): void {
  const isWatching = useWatching(isActive);
  const latestBegin = useEffectEvent(begin);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a turn has no other use.
  useEffect(() => {
    if (isWatching) return watchCamera(mode, () => latestBegin());
  }, [mode, isWatching, turn]);
}
