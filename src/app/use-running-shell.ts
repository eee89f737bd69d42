import { useEffect } from "react";
import { startListeners } from "./listeners";
import type { Shell } from "./shell";
import { startShell } from "./startup";

/** Starts the shell, and keeps it in touch with the world for as long as it shows. */
export function useRunningShell(shell: Shell): void {
  useEffect(() => {
    const leaving = new AbortController();
    const stopListeners = startListeners(shell);
    void startShell(shell, leaving.signal);
    return () => {
      leaving.abort();
      stopListeners();
    };
  }, [shell]);
}
