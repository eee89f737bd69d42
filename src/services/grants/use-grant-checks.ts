import { useEffect } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { onAppFocus } from "../../platform/app-life/app-state";
import { together } from "../../platform/stop";

/**
 * Checks grants at once, whenever the user may have changed them outside the app and, given a time,
 * each time that it has passed. A new `check` starts all of it anew.
 */
export function useGrantChecks(check: () => void, everyMs?: number): void {
  useEffect(() => {
    check();
    // The phone's keyboard picker is a dialog: the app stays in front, and only gets its focus back.
    const stopListening = together([onReturn(check), onAppFocus(check)]);
    const timer = everyMs && setInterval(check, everyMs);
    return () => {
      stopListening();
      clearInterval(timer);
    };
  }, [check, everyMs]);
}
