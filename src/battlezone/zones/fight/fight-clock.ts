import { useEffect, useReducer } from "react";
import { serverNow } from "../../../platform/server-clock";
import { useOnScreen } from "../../../ui/on-screen";

const TICK_MS = 250;

/**
 * The server's time in ms, read at every draw; while it ticks, the screen is drawn again four times a
 * second. Out of sight nothing ticks.
 */
export function useClock(isTicking: boolean): number {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const ticks = useOnScreen() && isTicking;
  useEffect(() => {
    if (!ticks) return;
    const timer = setInterval(draw, TICK_MS);
    return () => clearInterval(timer);
  }, [ticks]);
  return serverNow();
}

/** Whole seconds until a moment that the server has named; 0 once it has passed, or without one. */
export function secondsLeft(moment: string, serverNow: number): number {
  const left = Date.parse(moment) - serverNow;
  return left > 0 ? Math.ceil(left / 1000) : 0;
}
