import { useEffect } from "react";
import { onAppActive } from "../platform/app-state";

/**
 * Checks at once, on every return to the app and, given a time, each time that it has passed. A new
 * `check` starts all of it anew.
 */
export function useRechecks(check: () => void, everyMs?: number): void {
  useEffect(() => {
    check();
    const stopListening = onAppActive((active) => {
      if (active) check();
    });
    const timer = everyMs && setInterval(check, everyMs);
    return () => {
      stopListening();
      clearInterval(timer);
    };
  }, [check, everyMs]);
}
