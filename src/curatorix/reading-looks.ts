import { steadyNow } from "../platform/steady-clock";

const USUAL_READING_MS = 40_000;

/**
 * How long to wait before the next look at finds that have been read for so long. What takes longer than usual may
 * never end, so the pauses double from then on.
 */
export function nextLookMs(readFor: number, first: number): number {
  const doublings = Math.floor(Math.log2(Math.max(readFor, 1) / USUAL_READING_MS)) + 1;
  return first * 2 ** Math.max(doublings, 0);
}

/**
 * Tells after each answer when to ask again: for as long as something is awaited, which has a name, or "" for
 * nothing. With another name the pauses begin anew.
 */
export function readingLooks(first = 2500) {
  let awaited = "";
  let since = 0;
  return (awaitedNow: string): number | false => {
    if (awaitedNow !== awaited) since = steadyNow();
    awaited = awaitedNow;
    return awaited !== "" && nextLookMs(steadyNow() - since, first);
  };
}
