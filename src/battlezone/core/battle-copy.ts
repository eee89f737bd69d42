import { clock } from "../../words/clock";
import { isolated } from "../../words/isolated";
import type { Battle, BattlePerson } from "./clients/battles-client";
import { fightLabel } from "./lifts";

/** What is written large over the result. */
export function bannerCopy({ fight, ...battle }: Battle): string {
  const { result, winner_id, winner_name } = fight;
  if (result === "draw") return "Draw";
  if (winner_name) return `${isolated(winner_name)} wins`;
  if (winner_id === battle.challenger_id) return `${isolated(battle.challenger_name)} wins`;
  return winner_id === battle.opponent_id ? `${isolated(battle.opponent_name)} wins` : "Draw";
}

const isDraw = ({ fight }: Battle) => fight.result === "draw";

/** "Ana", or "Ana left." */
export const fighterLine = (name: string, hasLeft: boolean): string =>
  hasLeft ? `${isolated(name)} left.` : name;

/** "1 watching" */
export const watchingLabel = (count: number): string => `${count} watching`;

/** Who didn't win. */
const loserOf = ({ fight, ...battle }: Battle) =>
  fight.winner_id === battle.challenger_id ? battle.opponent_name : battle.challenger_name;

/** Why it ended; "" when the clock or nothing else tells. */
function causeOf(battle: Battle): string {
  const { reason } = battle.fight;
  if (isDraw(battle)) return DRAWS.get(reason) ?? "";
  if (reason === "leave") return fighterLine(loserOf(battle), true);
  return reason === "mismatch" ? `${isolated(loserOf(battle))} did not get back in.` : "";
}

const DRAWS = new Map([
  ["no_show", "A fighter did not join and pass."],
  ["both_leave", "Both fighters left."],
  ["both_off", "Both fighters stayed off."],
  ["clock", "The counts are even."],
]);

const sentences = (...parts: string[]) => parts.filter(Boolean).join(" ");

/** All that is to say of how a fight ended. */
export function resultSentence(battle: Battle): string {
  const { fight, challenger_name, opponent_name } = battle;
  const cause = causeOf(battle);
  const isCounted = fight.reason === "clock" || (cause !== "" && fight.reason !== "no_show");
  const score = isCounted
    ? `${isolated(challenger_name)} ${fight.challenger_count}, ${isolated(opponent_name)} ${fight.opponent_count}.`
    : "";
  if (isDraw(battle)) {
    return sentences(cause, score, "The match is a draw. Volts return. The zone stays open.");
  }
  const winner = `${isolated(fight.winner_name || "A fighter")} wins.`;
  return sentences(cause, winner, score, "The zone stays open.");
}

/** The short line below the result. */
export const resultCue = (battle: Battle): string =>
  sentences(causeOf(battle), isDraw(battle) ? "Volts return." : "");

const startsIn = (seconds: number, fightType: string) =>
  `${fightLabel(fightType)} start in ${clock(seconds)}.`;

/** What is said while a fight is waited for. */
export const countdownSentence = (toStart: number, fightType: string): string =>
  toStart > 0 ? startsIn(toStart, fightType) : "The booked start has passed.";

/** Where a fight stands, from the seconds to its start and those left on its clock. */
export function statusSentence(battle: Battle, toStart: number, left: number): string {
  const { phase } = battle.fight;
  if (phase === "settled") return resultSentence(battle);
  if (phase === "live") return `${clock(left)} left on the clock.`;
  if (phase === "check") return startsIn(toStart, battle.fight_type);
  return countdownSentence(toStart, battle.fight_type);
}

/** The user has left the fight that they were in. */
export const youLeftFight = ({ fight: { you_side, ...fight } }: Battle): boolean =>
  you_side !== "" && fight[`${you_side}_left`];

/** The user's side is still theirs to leave. */
export const fightOffersLeave = (battle: Battle): boolean =>
  battle.fight.you_side !== "" &&
  !youLeftFight(battle) &&
  (battle.fight.phase === "check" || battle.fight.phase === "live");

/** Somebody in a fight's room, who may have left it. */
export const personByUser = ({ people }: Battle, userId: string): BattlePerson | undefined =>
  people.find(({ user_id }) => user_id === userId);
