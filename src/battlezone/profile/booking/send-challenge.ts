import { ifTold } from "../../../services/answer-or-look";
import { createDeeds } from "../../../services/deeds";
import type { Session } from "../../../services/http/session";
import {
  type BookingBlock,
  type BookingDesk,
  type BookingRequest,
  type Challenge,
  loadBookings,
  postChallenge,
} from "./bookings-client";

const challenges = createDeeds<BookingDesk, unknown>();

/**
 * Challenges a fighter. Whoever sends the same again after a lost answer, also from a form that was opened
 * anew, has sent one challenge.
 */
export function sendChallenge(session: Session, challenge: Challenge): Promise<unknown> {
  const { instant, starts_at } = challenge;
  // "Now" is another moment at each press.
  const plan = { ...challenge, starts_at: instant ? "" : starts_at };
  return challenges(session, JSON.stringify(plan)).once({
    what: plan,
    look: () => loadBookings(session),
    async send(_, before) {
      // The same fight may have been asked for before.
      await ifTold(before);
      return postChallenge(session, challenge);
    },
    find: (now, before) => newFight(now, before, challenge),
  });
}

/** What has come of a challenge since: it waits, or is booked by now. Null for nothing. */
function newFight(now: BookingDesk, before: BookingDesk, challenge: Challenge) {
  const known = new Set([
    ...before.requests.map(({ id }) => id),
    ...before.blocks.map(({ request_id }) => request_id),
  ]);
  // When a fight for now begins is the server's to say.
  const leeway = challenge.instant ? HOUR_MS : 0;
  const isMeant = (fight: BookingRequest | BookingBlock) =>
    fight.you_challenged &&
    fight.opponent_id === challenge.opponent_id &&
    fight.fight_type === challenge.fight_type &&
    fight.length_minutes === challenge.length_minutes &&
    Math.abs(Date.parse(fight.starts_at) - Date.parse(challenge.starts_at)) <= leeway;
  const { instant } = challenge;
  const request = now.requests.find(
    (one) =>
      !known.has(one.id) && one.instant === instant && one.status !== "booked" && isMeant(one),
  );
  // Who wants to fight once more after a fight means another one.
  const isAhead = ({ ends_at }: BookingBlock) =>
    Date.parse(ends_at) > Date.parse(challenge.starts_at);
  const isBooked = (block: BookingBlock) =>
    !known.has(block.request_id) && isMeant(block) && isAhead(block);
  return request ?? now.blocks.find(isBooked) ?? null;
}

const HOUR_MS = 60 * 60_000;
