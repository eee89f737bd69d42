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
    let timer: ReturnType<typeof setTimeout>;
    // Where one second gives way to the next: at any other beat some would be skipped.
    const tick = () => {
      const current = Date.now();
      setNow(current);
      const rest = (time - current) % 1000;
      timer = setTimeout(tick, rest > 0 ? rest : 1000 + rest);
    };
    tick();
    return () => clearTimeout(timer);
  }, [isKnown, time]);
  return isKnown ? secondsTo(time, now) : Math.max(0, Math.floor(counted));
}
