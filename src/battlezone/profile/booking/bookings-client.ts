import { path } from "../../../services/http/path";
import {
  anyRecord,
  id,
  listIn,
  listOf,
  moment,
  recordReader,
  text,
  written,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { askZone, taken } from "../../core/clients/ask-zone";
import { amount, set, textOr } from "../../core/clients/zone-readers";

/** The two fighters, and what they are to do. */
const pair = {
  challenger_id: written(),
  challenger_name: text,
  opponent_id: written(),
  opponent_name: text,
  starts_at: moment,
  length_minutes: amount,
  fight_type: textOr("squat"),
  you_challenged: set,
};

const readRequest = recordReader({
  ...pair,
  id,
  /** "waiting", "countered", "declined", "withdrawn" or "rejected". */
  status: text,
  /** Other times that the opponent has offered. */
  proposals: listOf(moment),
  you_rejected: set,
  /** It begins soon after it is accepted. */
  instant: set,
});
/** A challenge to a fight. */
export type BookingRequest = ReturnType<typeof readRequest>;

const readBlock = recordReader({ ...pair, id, request_id: written(), ends_at: moment });
/** A fight that is booked. */
export type BookingBlock = ReturnType<typeof readBlock>;

/** Without its requests it tells nothing: then nobody has been told that there are none. */
function readDesk(sent: unknown) {
  const desk = anyRecord(sent);
  return {
    requests: listOf(readRequest)(listIn(desk, "requests", ["blocks"])),
    blocks: listOf(readBlock)(desk.blocks),
  };
}
export type BookingDesk = ReturnType<typeof readDesk>;

const BOOKINGS = path`/api/v1/battlezone/bookings`;

export const loadBookings = (session: Session) =>
  askZone(session, "GET", path`${BOOKINGS}/`, readDesk);

export interface Challenge {
  opponent_id: string;
  starts_at: string;
  length_minutes: number;
  fight_type: string;
  instant: boolean;
}

export const postChallenge = (session: Session, challenge: Challenge) =>
  askZone(session, "POST", path`${BOOKINGS}/`, taken, { body: challenge });

const answer =
  (step: "withdraw" | "accept" | "decline" | "reject") => (session: Session, requestId: string) =>
    askZone(session, "POST", path`${BOOKINGS}/${requestId}/${step}/`, taken, { body: {} });

/** Takes back a challenge that waits. */
export const withdrawChallenge = answer("withdraw");
export const acceptChallenge = answer("accept");
export const declineChallenge = answer("decline");
/** Calls off a fight that is booked. */
export const rejectBooking = answer("reject");

/** Offers other times to the challenger. */
export const counterChallenge = (session: Session, requestId: string, starts: string[]) =>
  askZone(session, "POST", path`${BOOKINGS}/${requestId}/counter/`, taken, {
    body: { starts_at: starts },
  });

/** Takes one of the times that were offered. */
export const pickTime = (session: Session, requestId: string, start: string) =>
  askZone(session, "POST", path`${BOOKINGS}/${requestId}/pick/`, taken, {
    body: { starts_at: start },
  });
