import { useEffect, useState } from "react";

const secondsTo = (time: number, now: number) => Math.max(0, Math.ceil((time - now) / 1000));

/**
 * The whole seconds until a moment, counted down while `isRunning`; the server's own count when the
 * moment can't be read, and while nothing runs.
 */
export function useSecondsLeft(moment: string, counted: number, isRunning = true): number {
  const time = isRunning ? Date.parse(moment) : Number.NaN;
  const isKnown = !Number.isNaN(time);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!isKnown) return;
    setNow(Date.now());
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isKnown]);
  return isKnown ? secondsTo(time, now) : Math.max(0, Math.floor(counted));
}
