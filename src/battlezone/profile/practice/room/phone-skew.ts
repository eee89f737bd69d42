import type { PracticeSession } from "../practice-client";

/** Less than this may as well be the way through the network. */
const LEAST_MS = 30_000;

/**
 * How far the phone's clock is behind the server's (below 0: ahead), by the answer about a run that has
 * just come; 0 when they agree well enough, null when the run doesn't tell.
 */
export function phoneSkew({ clock_ends_at, clock_seconds }: PracticeSession, now: number) {
  const skew = Date.parse(clock_ends_at) - now - clock_seconds * 1000;
  if (clock_seconds === 0 || Number.isNaN(skew)) return null;
  return Math.abs(skew) > LEAST_MS ? skew : 0;
}

/** A moment of the server's in the time of a phone that is off; what can't be read stays as it is. */
export function inPhoneTime(moment: string, skew: number): string {
  const time = Date.parse(moment);
  return Number.isNaN(time) ? moment : new Date(time - skew).toISOString();
}
