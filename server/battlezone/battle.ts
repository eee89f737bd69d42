import { SECOND } from "../clock";
import type { Line } from "./live-chat";

/** One of the two who fight. */
export interface Side {
  id: string;
  /** How often somebody moves who acts by themselves; null for a user. */
  pace: number | null;
  reps: number;
  /** What their camera showed last. */
  check: { frame: boolean; brightness: boolean; distance: boolean };
  /** Whether they are there and can be seen well, and since when. */
  isReady: boolean;
  since: number;
  /** When they walked out; null while they are there, or were never. */
  leftAt: number | null;
}

export interface Guest {
  id: string;
  isHost: boolean;
  isSpeaker: boolean;
}

export interface Raise {
  on: string;
  volts: number;
}

export interface Outcome {
  at: number;
  reason: "clock" | "leave" | "both_leave" | "mismatch" | "both_off" | "no_show";
  /** Null for a draw. */
  winner: string | null;
}

export interface Battle {
  id: string;
  fightType: string;
  instant: boolean;
  startsAt: number;
  /** In milliseconds. */
  length: number;
  challenger: Side;
  opponent: Side;
  /** The users who are there; who acts by themselves comes and goes by the clock. */
  guests: Guest[];
  liveAt: number | null;
  outcome: Outcome | null;
  /** Who has raised volts on whom. */
  raises: Map<string, Raise>;
  /** What everybody got out of it, once it is settled. */
  payouts: Map<string, number>;
  chat: Line[];
}

export type BattlePlan = Pick<Battle, "id" | "fightType" | "startsAt" | "length"> & {
  challenger: string;
  opponent: string;
  instant?: boolean;
};

/** When those who act by themselves come, before the start. */
const COMING = 50 * SECOND;
/** The opponent is a little slower, or two who act by themselves would always draw. */
const PACES = { challenger: 2.5 * SECOND, opponent: 2.6 * SECOND };

export function newBattle(
  { challenger, opponent, instant = false, ...plan }: BattlePlan,
  actsByItself: (id: string) => boolean,
): Battle {
  const newSide = (id: string, pace: number): Side => {
    const isScripted = actsByItself(id);
    return {
      id,
      pace: isScripted ? pace : null,
      reps: 0,
      check: { frame: isScripted, brightness: isScripted, distance: isScripted },
      isReady: isScripted,
      since: plan.startsAt - COMING,
      leftAt: null,
    };
  };
  return {
    ...plan,
    instant,
    challenger: newSide(challenger, PACES.challenger),
    opponent: newSide(opponent, actsByItself(challenger) ? PACES.opponent : PACES.challenger),
    guests: [],
    liveAt: null,
    outcome: null,
    raises: new Map(),
    payouts: new Map(),
    chat: [],
  };
}

export const sidesOf = ({ challenger, opponent }: Battle): [Side, Side] => [challenger, opponent];

export const sideOf = (battle: Battle, userId: string): Side | undefined =>
  sidesOf(battle).find(({ id }) => id === userId);
