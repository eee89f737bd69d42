const FIRST_MS = 2000;
const LONGEST_MS = 30_000;

/** How long a question waits until it is asked again, in milliseconds, after so many failures in a row. */
export const pauseAfter = (failures: number): number =>
  Math.min(LONGEST_MS, FIRST_MS * 2 ** Math.max(0, failures - 1));
