/*
 * Gives two accounts a history of practices, with ages counted back from the start of the world,
 * from which `practice.ts` makes finished runs.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { DAY, HOUR, SECOND } from "../clock";

interface SeededRun {
  kind: string;
  /** How long before the world began. */
  age: number;
  /**
   * Null is a practice without a clock; it is seeded as if it had ended after one minute.
   */
  minutes: number | null;
  /**
   * Lifts have reps and face games a hold; the one left out counts as 0.
   */
  reps?: number;
  holdMs?: number;
}

/** The latest first. */
export const RUNS: Record<string, SeededRun[]> = {
  [ASHA]: [
    { kind: "squat", age: 5 * HOUR, minutes: 2, reps: 31 },
    { kind: "blink", age: DAY, minutes: null, holdMs: 21.4 * SECOND },
    { kind: "jack", age: 2 * DAY, minutes: 2, reps: 48 },
    { kind: "squat", age: 3 * DAY, minutes: null, reps: 24 },
    { kind: "laugh", age: 6 * DAY, minutes: null, holdMs: 8.9 * SECOND },
    { kind: "high_knees", age: 9 * DAY, minutes: 15, reps: 210 },
  ],
  [ZOYA]: [{ kind: "look", age: 4 * DAY, minutes: null, holdMs: 33 * SECOND }],
};
