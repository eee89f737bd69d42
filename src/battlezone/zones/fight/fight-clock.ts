import { useEffect, useReducer } from "react";
import { useOnScreen } from "../../../ui/on-screen";

const TICK_MS = 250;

/**
 * The phone's time in ms, read at every draw; while it ticks, the screen is drawn again four times a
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
  return Date.now();
}

/** Whole seconds until a moment that the server has named; 0 once it has passed, or without one. */
export function secondsLeft(moment: string, serverNow: number): number {
  const left = Date.parse(moment) - serverNow;
  return left > 0 ? Math.ceil(left / 1000) : 0;
}

/** No answer takes longer: when the server's clock is further behind than before, a clock was set. */
const LONGEST_WAY_MS = 12_000;

/**
 * How far the server's clock is ahead of the phone's, in ms, by what it has just told. That lacks the
 * time that the answer was on its way: the highest lead comes closest, and with it no count runs back.
 */
export function clockLead(known: number | null, serverNow: string, now: number): number {
  const told = Date.parse(serverNow) - now;
  if (known === null) return told || 0;
  return told > known || told < known - LONGEST_WAY_MS ? told : known;
}
