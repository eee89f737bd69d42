import type { Session } from "../../../services/http/session";
import { isPractisedGame } from "../../core/zone-games";
import type { PracticeDesk } from "./practice-client";
import type { PracticeKind } from "./practice-kinds";

/** The best of this run of the app, by account: reps of a lift, milliseconds of a face game. */
const records = new Map<string, number>();

const keyOf = ({ deviceKey }: Session, kind: PracticeKind) => `${deviceKey} ${kind}`;

export function rememberRecord(session: Session, kind: PracticeKind, value: number): void {
  const key = keyOf(session, kind);
  const whole = Math.floor(value);
  if (whole >= 1) records.set(key, Math.max(whole, records.get(key) ?? 0));
}

/** The user's best, leaving out the run that is being played. */
export function recordOf(
  session: Session,
  desk: PracticeDesk,
  kind: PracticeKind,
  playedId = "",
): number {
  const runs = desk.open ? [...desk.sessions, desk.open] : desk.sessions;
  const results = runs
    .filter(({ id, fight_type }) => fight_type === kind && id !== playedId)
    .map(({ hold_ms, rep_count }) => (isPractisedGame(kind) ? hold_ms : rep_count));
  return Math.max(0, records.get(keyOf(session, kind)) ?? 0, ...results);
}
