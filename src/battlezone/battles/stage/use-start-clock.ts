import type { Battle } from "../../core/clients/battles-client";
import { useSecondsLeft } from "../../core/use-seconds-left";

/** So many seconds after its start time, a fight that hasn't begun is late. */
const LATE = 3;

/** The seconds to a fight's start, and whether it should have begun by now. */
export function useStartClock({ starts_at, countdown_seconds }: Battle) {
  const startsAt = Date.parse(starts_at);
  const lateAt = Number.isNaN(startsAt) ? "" : new Date(startsAt + LATE * 1000).toISOString();
  const left = useSecondsLeft(lateAt, countdown_seconds + LATE);
  return { toStart: Math.max(0, left - LATE), isLate: left === 0 };
}
