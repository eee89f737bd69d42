import type { Session } from "../../../services/http/session";
import { keptByAccount } from "../../../services/kept";
import { isPractisedGame } from "../../core/zone-games";
import type { PracticeDesk } from "./practice-client";
import type { PracticeKind } from "./practice-kinds";

/** The best since the app has started: reps of a lift, milliseconds of a face game. */
const bestHere = keptByAccount(() => ({ value: 0 }));

export function rememberBest(session: Session, kind: PracticeKind, value: number): void {
  const best = bestHere(session, kind);
  best.value = Math.max(best.value, Math.floor(value));
}

/** The user's best, leaving out the run that is being played. */
export function bestOf(
  session: Session,
  desk: PracticeDesk,
  kind: PracticeKind,
  playedId = "",
): number {
  const runs = desk.open ? [...desk.sessions, desk.open] : desk.sessions;
  const results = runs
    .filter(({ id, fight_type }) => fight_type === kind && id !== playedId)
    .map(({ hold_ms, rep_count }) => (isPractisedGame(kind) ? hold_ms : rep_count));
  return Math.max(bestHere(session, kind).value, ...results);
}
