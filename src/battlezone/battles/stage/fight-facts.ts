import { clock } from "../../../words/clock";
import { personByUser, youLeftFight } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import type { StartMoment } from "./start-call";

export const isFighter = ({ fight }: Battle): boolean => fight.you_side !== "";

/** Whether the user's camera is read: they fight, or are about to. */
export const isWatched = (battle: Battle): boolean =>
  isFighter(battle) && !youLeftFight(battle) && ["check", "live"].includes(battle.fight.phase);

/** Whether the user may be seen and heard by the others. */
export const isPublisher = ({ you_are_host, you_are_speaker }: Battle): boolean =>
  you_are_host || you_are_speaker;

export const areBothHere = (battle: Battle): boolean =>
  [battle.challenger_id, battle.opponent_id].every((id) => personByUser(battle, id));

/** The reps of the user's side, as far as the server has heard of them. */
export const countOfYou = ({ fight: { you_side, ...fight } }: Battle): number =>
  you_side === "" ? 0 : fight[`${you_side}_count`];

/** How often a fight is asked for: every second while it counts. */
export function pauseOf({ status, fight }: Battle): number | null {
  if (status === "ended") return null;
  return fight.phase === "check" || fight.phase === "live" ? 1000 : 5000;
}

/** Where a fight stands, in as few words as its header takes. */
export function headline(
  phase: string,
  { toStart, isLate }: Pick<StartMoment, "toStart" | "isLate">,
  left: number,
): string {
  // Who comes back after the end learns of it from the clock, before the server has answered.
  if (phase === "settled" || (phase === "live" && left === 0)) return "Over";
  if (phase === "live") return `Fight started ${clock(left)}`;
  if (toStart > 0) return `Starts in ${clock(toStart)}`;
  return isLate ? "Not started" : "Fight started";
}
