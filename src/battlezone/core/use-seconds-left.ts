import { useCallback, useSyncExternalStore } from "react";
import { serverNow } from "../../platform/server-clock";
import { useOnScreen } from "../../ui/on-screen";

/**
 * The whole seconds until a moment, counted down while `isRunning`; the server's own count when the
 * moment can't be read, and while nothing runs. Out of sight nothing ticks.
 */
export function useSecondsLeft(moment: string, counted: number, isRunning = true): number {
  const time = isRunning ? Date.parse(moment) : Number.NaN;
  const isKnown = !Number.isNaN(time);
  const isTicking = useOnScreen() && isKnown;
  const follow = useCallback(
    (tell: () => void) => {
      if (!isTicking) return () => {};
      let timer: ReturnType<typeof setTimeout>;
      // Where one second gives way to the next: at any other beat some would be skipped.
      const wait = () => {
        const rest = (time - serverNow()) % 1000;
        timer = setTimeout(tick, rest > 0 ? rest : 1000 + rest);
      };
      const tick = () => {
        tell();
        wait();
      };
      wait();
      return () => clearTimeout(timer);
    },
    [isTicking, time],
  );
  // Read anew whenever it is drawn: who comes back to a fight must not hear an old second called.
  const read = () =>
    isKnown
      ? Math.max(0, Math.ceil((time - serverNow()) / 1000))
      : Math.max(0, Math.floor(counted));
  return useSyncExternalStore(follow, read, read);
}
