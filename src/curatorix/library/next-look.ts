const FIRST_MS = 2500;
const USUAL_READING_MS = 20_000;

/**
 * How long to wait before the next look at finds that have been read for so long. What takes longer than usual may
 * never end, so the pauses double from then on.
 */
export function nextLookMs(readFor: number): number {
  const doublings = Math.floor(Math.log2(Math.max(readFor, 1) / USUAL_READING_MS)) + 1;
  return FIRST_MS * 2 ** Math.max(doublings, 0);
}
