import { MINUTE, SECOND } from "../clock";
import { type Battle, type Guest, type Outcome, type Side, sidesOf } from "./battle";

/** The fighters show themselves to their cameras, before the start and at most as long after it. */
const CHECK = MINUTE;
/** So soon a fighter who walked out can come back. */
const WALKED_OUT = 3 * SECOND;
/** So long a fighter may stand badly. */
export const STANDS_BADLY = 20 * SECOND;
/** How long those who act by themselves stay after the end. */
const STAYING = 5 * MINUTE;
/** How long the result stays up at most. */
const RESULT = 10 * MINUTE;

/** Brings a battle to where it stands by now. */
export function proceed(battle: Battle, now: number): void {
  if (battle.outcome) return;
  if (battle.liveAt === null) begin(battle, now);
  if (battle.liveAt !== null) battle.outcome = outcomeBy(battle, battle.liveAt, now);
}

function begin(battle: Battle, now: number): void {
  const latest = battle.startsAt + CHECK;
  const bothReady = sidesOf(battle).every(({ isReady }) => isReady);
  const readyAt = Math.max(battle.startsAt, ...sidesOf(battle).map(({ since }) => since));
  if (bothReady && readyAt < latest) {
    if (readyAt <= now) battle.liveAt = readyAt;
  } else if (now >= latest) {
    battle.outcome = { at: latest, reason: "no_show", winner: null };
  }
}

function outcomeBy(battle: Battle, liveAt: number, now: number): Outcome | null {
  const sides = sidesOf(battle);
  const goneAt = ({ leftAt }: Side) =>
    leftAt === null ? Infinity : Math.max(leftAt, liveAt) + WALKED_OUT;
  const offAt = ({ isReady, since }: Side) =>
    isReady ? Infinity : Math.max(since, liveAt) + STANDS_BADLY;

  const clockOut = liveAt + battle.length;
  const gone = Math.min(...sides.map(goneAt));
  const off = Math.min(...sides.map(offAt));
  const at = Math.min(clockOut, gone, off);
  if (now < at) return null;
  if (at === clockOut) return { at, reason: "clock", winner: leaderAt(battle, at) };

  const hasFailed = at === gone ? isGone : isOff;
  const standing = sides.filter((side) => !hasFailed(side));
  const winner = standing[0]?.id ?? null;
  if (at === gone) return { at, reason: winner ? "leave" : "both_leave", winner };
  return { at, reason: winner ? "mismatch" : "both_off", winner };
}

const isGone = ({ leftAt }: Side) => leftAt !== null;
const isOff = ({ isReady }: Side) => !isReady;

function leaderAt(battle: Battle, time: number): string | null {
  const [one, other] = sidesOf(battle).map((side) => ({
    id: side.id,
    reps: repsBy(battle, side, time),
  }));
  if (!one || !other || one.reps === other.reps) return null;
  return one.reps > other.reps ? one.id : other.id;
}

export function repsBy({ liveAt, outcome }: Battle, { pace, reps }: Side, now: number): number {
  if (pace === null) return reps;
  if (liveAt === null) return 0;
  return Math.floor((Math.min(now, outcome?.at ?? now) - liveAt) / pace);
}

export function phaseOf({ startsAt, liveAt, outcome }: Battle, now: number) {
  if (outcome) return "settled";
  if (liveAt !== null) return "live";
  return now < startsAt - CHECK ? "waiting" : "check";
}

export function peopleIn(battle: Battle, now: number): Guest[] {
  const until = battle.outcome ? battle.outcome.at + STAYING : Infinity;
  const scripted = sidesOf(battle).filter(
    ({ pace, since }) => pace !== null && since <= now && now < until,
  );
  return [...scripted.map(({ id }) => ({ id, isHost: true, isSpeaker: true })), ...battle.guests];
}

/** Once it is settled, a battle ends with its last host. */
export function hasEnded(battle: Battle, now: number): boolean {
  if (!battle.outcome) return false;
  return now >= battle.outcome.at + RESULT || !peopleIn(battle, now).some(({ isHost }) => isHost);
}
