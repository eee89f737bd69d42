/*
 * Checks which results bestOf compares, and that what rememberBest keeps belongs to one account.
 */
import { bestOf, rememberBest } from "./best-runs";
import type { PracticeDesk, PracticeSession } from "./practice-client";

test("what is to beat is the best of all runs but the one that is played, and of this day", () => {
  const run = (id: string, rep_count: number, hold_ms = 0, fight_type = "squat") =>
    ({ id, rep_count, hold_ms, fight_type }) as PracticeSession;
  const desk: PracticeDesk = {
    totals: [],
    sessions: [run("a", 12), run("b", 30, 0, "jack"), run("c", 90, 4000, "blink")],
    open: run("d", 20),
  };
  const ana = { apiBaseUrl: "", deviceKey: "ana" };
  // The open run counts with its 20 until its id is left out; then 12 is the best. The 30 are
  // jacks.
  expect(bestOf(ana, desk, "squat")).toBe(20);
  expect(bestOf(ana, desk, "squat", "d")).toBe(12);
  // A face game goes by its 4000 ms, not its 90 reps.
  expect(bestOf(ana, desk, "blink")).toBe(4000);
  rememberBest(ana, "squat", 25.7);
  // Rounds down to 0 and doesn't lower the 25 kept from 25.7.
  rememberBest(ana, "squat", 0.9);
  expect(bestOf(ana, desk, "squat", "d")).toBe(25);
  // The next person on the phone has results of their own.
  expect(bestOf({ ...ana, deviceKey: "ben" }, desk, "squat", "d")).toBe(12);
});
