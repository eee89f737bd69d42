import type { PracticeDesk, PracticeKind } from "./practice-client";
import { FACE_GAMES } from "./practice-rules";

/** The best of this run of the app: reps of a lift, milliseconds of a face game. */
const records = new Map<PracticeKind, number>();

export function rememberRecord(kind: PracticeKind, value: number): void {
  const whole = Math.floor(value);
  if (whole >= 1) records.set(kind, Math.max(whole, records.get(kind) ?? 0));
}

/** The next person on this phone has records of their own. */
export const clearPracticeRecords = (): void => records.clear();

/** The user's best, leaving out the run that is being played. */
export function recordOf(desk: PracticeDesk, kind: PracticeKind, playedId = ""): number {
  const runs = desk.open ? [...desk.sessions, desk.open] : desk.sessions;
  const results = runs
    .filter(({ id, fight_type }) => fight_type === kind && id !== playedId)
    .map(({ hold_ms, rep_count }) => (FACE_GAMES[kind] ? hold_ms : rep_count));
  return Math.max(0, records.get(kind) ?? 0, ...results);
}
