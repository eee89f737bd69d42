import { clock } from "../../../words/clock";
import { localeFormat } from "../../../words/locale-time";
import { fightLabel, liftWord } from "../../core/lifts";
import { ZONE_GAMES } from "../../core/zone-game-table";
import { isPractisedGame } from "../../core/zone-games";
import { pictureSentence } from "../../detect/detection";
import { FIGHT_LENGTHS } from "../booking/booking-rules";
import type { PracticeDesk, PracticeSession } from "./practice-client";
import type { PracticeKind } from "./practice-kinds";

export const practiceTitle = (kind: PracticeKind): string =>
  isPractisedGame(kind) ? ZONE_GAMES[kind].label : fightLabel(kind);

/** Null for no clock. */
export const PRACTICE_CLOCKS: readonly (number | null)[] = [null, ...FIGHT_LENGTHS];

export const practiceClockLabel = (minutes: number | null): string =>
  minutes === null ? "No clock" : `${minutes} min`;

/** The longest hold that is shown or saved. */
export const LONGEST_HOLD_MS = 3_600_000;

/** "1:05.4" or "1:00:00.0"; tenths are cut, not rounded. */
export function holdClock(ms: number): string {
  const tenths = Math.floor(Math.min(Math.max(ms, 0), LONGEST_HOLD_MS) / 100);
  return `${clock(tenths / 10)}.${tenths % 10}`;
}

/** A cue about framing, light or the camera, as a sentence; "" for any other. */
export function practicePictureLine(cue: string | null): string {
  const line = (cue ?? "").trim();
  return pictureSentence(line) ? line.charAt(0).toUpperCase() + line.slice(1) : "";
}

/** "Mar 1 · 24 squats · 15 min" */
export function visitLine({ started_at, rep_count, fight_type, minutes }: PracticeSession): string {
  const day = localeFormat("Mar 1").format(started_at);
  const length = minutes === null ? "Open" : `${minutes} min`;
  return [day, `${rep_count} ${liftWord(fight_type)}`, length].filter(Boolean).join(" · ");
}

export const sessionsFor = ({ sessions }: PracticeDesk, kind: PracticeKind): PracticeSession[] =>
  sessions.filter(({ fight_type }) => fight_type === kind);

export const totalFor = ({ totals }: PracticeDesk, kind: PracticeKind): number =>
  totals.find(({ fight_type }) => fight_type === kind)?.total ?? 0;
