import { useCallback, useSyncExternalStore } from "react";
import { useOnScreen } from "./on-screen";

/** What a clock shows, read again and again while it runs on screen. Its face must be a plain value. */
export function useClockFace<Face extends string | number>(
  read: () => Face,
  everyMs: number,
  isRunning: boolean,
): Face {
  const isTicking = useOnScreen() && isRunning;
  const follow = useCallback(
    (tell: () => void) => {
      if (!isTicking) return () => {};
      const timer = setInterval(tell, everyMs);
      return () => clearInterval(timer);
    },
    [isTicking, everyMs],
  );
  return useSyncExternalStore(follow, read, read);
}
