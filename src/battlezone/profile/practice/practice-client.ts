import { path } from "../../../services/http/path";
import {
  anyRecord,
  id,
  listIn,
  listOf,
  moment,
  oneOf,
  optional,
  type Reader,
  recordReader,
  text,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { askZone } from "../../core/clients/ask-zone";
import { readLiveRoomToken } from "../../core/clients/live-room";
import { amount, textOr } from "../../core/clients/zone-readers";
import type { Lift } from "../../core/lift-table";
import { PRACTICE_KINDS, PRACTICE_LIFTS, type PracticeKind } from "./practice-kinds";

const readSession = recordReader({
  id,
  fight_type: oneOf<PracticeKind>("squat", ...PRACTICE_KINDS),
  rep_count: amount,
  /** The longest of a face game. */
  hold_ms: amount,
  /** Null without a clock. */
  minutes: (sent) => (typeof sent === "number" || sent ? amount(sent) : null),
  started_at: moment,
  ended_at: moment,
  /** "live" or "ended". */
  phase: textOr("live"),
  clock_seconds: amount,
  clock_ends_at: moment,
});
/** One run of a game that somebody practises alone. */
export type PracticeSession = ReturnType<typeof readSession>;

const readTotal = recordReader({ fight_type: text, total: amount });

/** Always one of each lift that is offered, in their order. */
const readTotals: Reader<{ fight_type: Lift; total: number }[]> = (sent) => {
  const totals = listOf(readTotal)(sent);
  return PRACTICE_LIFTS.map((fight_type) => ({
    fight_type,
    total: totals.find((entry) => entry.fight_type === fight_type)?.total ?? 0,
  }));
};

/** Without its totals it tells nothing: then nobody has been told that they have done none. */
function readDesk(sent: unknown) {
  const desk = anyRecord(sent);
  return {
    totals: readTotals(listIn(desk, "totals", ["sessions", "open"])),
    sessions: listOf(readSession)(desk.sessions),
    /** A run that hasn't ended. */
    open: optional(readSession)(desk.open),
  };
}
export type PracticeDesk = ReturnType<typeof readDesk>;

export const practiceKey = ({ deviceKey }: Session) => [deviceKey, "practice"] as const;

const PRACTICE = path`/api/v1/battlezone/fighters/practice`;

export const loadPracticeDesk = (session: Session) =>
  askZone(session, "GET", path`${PRACTICE}/`, readDesk);

/** Begins a run; without minutes it has no clock. */
export const startPractice = (session: Session, kind: PracticeKind, minutes: number | null) =>
  askZone(session, "POST", path`${PRACTICE}/`, readSession, {
    body: { fight_type: kind, minutes },
  });

export const loadPractice = (session: Session, runId: string) =>
  askZone(session, "GET", path`${PRACTICE}/${runId}/`, readSession);

export const practiceToken = (session: Session, runId: string) =>
  askZone(session, "POST", path`${PRACTICE}/${runId}/token/`, readLiveRoomToken, { body: {} });

/** One more, whatever the lift. */
export const addPracticeRep = (session: Session, runId: string) =>
  askZone(session, "POST", path`${PRACTICE}/${runId}/squat/`, readSession, { body: {} });

export const savePracticeHold = (session: Session, runId: string, holdMs: number) =>
  askZone(session, "POST", path`${PRACTICE}/${runId}/hold/`, readSession, {
    body: { hold_ms: holdMs },
  });

/** Ends a run. */
export const leavePractice = (session: Session, runId: string) =>
  askZone(session, "POST", path`${PRACTICE}/${runId}/leave/`, readDesk, { body: {} });
