import { isolated } from "../../../words/isolated";
import { isFutureInstant } from "../../../words/local-instant";
import { LIFTS } from "../../core/lift-table";
import { ALL_LIFTS } from "../../core/lifts";
import type { BookingBlock, BookingDesk, BookingRequest } from "./bookings-client";

/** How long a fight can be, in minutes. */
export const FIGHT_LENGTHS = [2, 15, 30, 45, 60];

/** How long after it is accepted an instant fight begins. */
const INSTANT_LEAD_MINUTES = 2;
export const INSTANT_WHEN = `Starts ${INSTANT_LEAD_MINUTES} minutes after accept`;
export const INSTANT_SOON = `In ${INSTANT_LEAD_MINUTES} mins`;

const HOUR_MS = 3_600_000;

/** Whether a challenge can't be accepted any more. One to fight now is meant for the hour. */
export const hasPassed = (
  { instant, starts_at }: Pick<BookingRequest, "instant" | "starts_at">,
  now: Date,
): boolean => Date.parse(starts_at) + (instant ? HOUR_MS : 0) <= now.getTime();

/** The times that were offered and can still be booked. The same one can have been offered twice. */
export const timesAhead = ({ proposals }: Pick<BookingRequest, "proposals">, now: Date): string[] =>
  [...new Set(proposals)].filter((start) => isFutureInstant(start, now));

export const TIMES_PASSED = "Those times have passed";

export const challengeLifts = ALL_LIFTS.filter((lift) => LIFTS[lift].isChallenge);

/** Whether a block's hours aren't over yet. */
export const isStillBooked = ({ ends_at }: Pick<BookingBlock, "ends_at">, now: Date): boolean =>
  !(Date.parse(ends_at) <= now.getTime());

const CLOSED = ["declined", "withdrawn", "rejected"];

/** The user's challenges by what can be done about them. */
export function splitDesk({ requests }: BookingDesk) {
  const those = (mine: boolean, status: string) =>
    requests.filter((request) => request.you_challenged === mine && request.status === status);
  return {
    incoming: those(false, "waiting"),
    outgoing: those(true, "waiting"),
    /** Other times are offered, and the user picks one. */
    picks: those(true, "countered"),
    /** The user has offered other times. */
    offered: those(false, "countered"),
    closed: requests.filter(({ status }) => CLOSED.includes(status)),
  };
}

export const otherName = (
  request: Pick<BookingRequest, "you_challenged" | "opponent_name" | "challenger_name">,
): string => (request.you_challenged ? request.opponent_name : request.challenger_name);

/** Why nothing came of a challenge. */
export function closedLine(request: BookingRequest): string {
  return `${closedBy(request)} Nothing was booked.`;
}

function closedBy(request: BookingRequest): string {
  const { status, you_challenged, you_rejected } = request;
  const other = isolated(otherName(request));
  if (status === "rejected") return you_rejected ? "You rejected." : `${other} rejected.`;
  if (status === "withdrawn") {
    return you_challenged ? `You withdrew the challenge to ${other}.` : `${other} withdrew.`;
  }
  return you_challenged ? `${other} said no fight.` : `You said no fight to ${other}.`;
}
