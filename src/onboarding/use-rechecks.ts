import { useEffect } from "react";
import { onReturn } from "../platform/app-life/app-return";

/**
 * Checks at once, on every return to the app and, given a time, each time that it has passed. A new
 * `check` starts all of it anew.
 */
export function useRechecks(check: () => void, everyMs?: number): void {
  useEffect(() => {
    check();
    const stopListening = onReturn(check);
    const timer = everyMs && setInterval(check, everyMs);
    return () => {
      stopListening();
      clearInterval(timer);
    };
  }, [check, everyMs]);
}
