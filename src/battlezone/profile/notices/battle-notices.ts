import { isolated } from "../../../words/isolated";
import { isFutureInstant } from "../../../words/local-instant";
import { weekDayClock } from "../../../words/week-day-clock";
import { resultCue } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { isStillBooked, otherName } from "../booking/booking-rules";
import type { BookingBlock, BookingDesk } from "../booking/bookings-client";
import { type FightNotice, fightFacts } from "./fight-notice";
import { hasWon, isOver, ownSide } from "./own-battles";

/** The fights that are booked, and not over yet. The list of fights no longer names those of long ago. */
export const bookedFights = (desk: BookingDesk, battles: readonly Battle[], now: Date) =>
  desk.blocks
    .filter((block) => {
      const battle = battles.find(({ block_id }) => block_id === block.id);
      return battle ? !isOver(battle) : isStillBooked(block, now);
    })
    .map((block) => booked(block, now));

function booked(block: BookingBlock, now: Date): FightNotice {
  const name = otherName(block);
  return {
    id: block.id,
    requestId: block.request_id,
    status: "Booked",
    isLive: true,
    title: name,
    line: "The fight is booked",
    name,
    ...fightFacts(block),
    time: { label: "Starts", value: weekDayClock(block.starts_at, now) },
    actions: isFutureInstant(block.starts_at, now)
      ? [{ kind: "reject", label: "Reject", spoken: `Reject the fight with ${name}` }]
      : [],
  };
}

/** The user's fights that are over, the last one first. */
export const endedFights = (battles: readonly Battle[], now: Date): FightNotice[] =>
  battles
    .filter((battle) => ownSide(battle) !== "" && isOver(battle))
    .sort((one, other) => endOf(other) - endOf(one))
    .map((battle) => ended(battle, now));

const endOf = ({ ends_at }: Battle) => Date.parse(ends_at) || 0;

function ended(battle: Battle, now: Date): FightNotice {
  const { challenger_name, opponent_name, fight } = battle;
  const name = ownSide(battle) === "opponent" ? challenger_name : opponent_name;
  const score = `${isolated(challenger_name)} ${fight.challenger_count}, ${isolated(opponent_name)} ${fight.opponent_count}`;
  return {
    id: battle.id,
    requestId: "",
    status: "Ended",
    isLive: false,
    title: resultTitle(battle, name),
    line: [score, resultCue(battle)].filter(Boolean).join(". "),
    name,
    ...fightFacts(battle),
    time: { label: "Ended", value: weekDayClock(battle.ends_at, now) },
    actions: [],
  };
}

function resultTitle(battle: Battle, name: string): string {
  const { result, winner_id, winner_name } = battle.fight;
  // Nobody has won, whatever the fight is called.
  if (result === "draw" || (!winner_id && !winner_name)) return `Draw with ${name}`;
  return hasWon(battle) ? `You won against ${name}` : `${isolated(winner_name || name)} won`;
}
