import type { Battle } from "../../core/clients/battles-client";
import { splitDesk } from "../booking/booking-rules";
import type { BookingDesk } from "../booking/bookings-client";
import { bookedFights, endedFights } from "./battle-notices";
import { closedChallenges, openChallenges } from "./challenge-notices";
import type { FightNotice } from "./fight-notice";
import { hasWon, ownSide } from "./own-battles";

/** All that a fighter is to know of their fights, what asks for an answer first. */
export const profileNotices = (
  desk: BookingDesk,
  battles: readonly Battle[],
  now: Date,
): FightNotice[] => [
  ...openChallenges(desk, now),
  ...bookedFights(desk, battles, now),
  ...endedFights(battles, now),
  ...closedChallenges(desk, now),
];

export function profileCounts(desk: BookingDesk, battles: readonly Battle[]) {
  const { incoming, outgoing, picks, offered } = splitDesk(desk);
  const own = battles.filter((battle) => ownSide(battle) !== "");
  const booked = new Set(desk.blocks.map(({ id }) => id));
  return {
    // A fight that was booked is in both lists.
    fights: booked.size + own.filter(({ block_id }) => !booked.has(block_id)).length,
    pending: incoming.length + outgoing.length + picks.length + offered.length,
    wins: own.filter(hasWon).length,
  };
}
