import { isolated } from "../../../words/isolated";
import { weekDayClock } from "../../../words/week-day-clock";
import { lengthLabel } from "../../core/fight-length";
import { oneLift } from "../../core/lifts";
import {
  closedLine,
  hasPassed,
  INSTANT_SOON,
  INSTANT_WHEN,
  otherName,
  splitDesk,
  TIMES_PASSED,
  timesAhead,
} from "../booking/booking-rules";
import type { BookingDesk, BookingRequest } from "../booking/bookings-client";
import { type FightNotice, fightFacts } from "./fight-notice";

/** The challenges that wait for somebody: those first that wait for the user, last what nothing can be done about. */
export function openChallenges(desk: BookingDesk, now: Date): FightNotice[] {
  const { incoming, picks, outgoing, offered } = splitDesk(desk);
  return [
    ...incoming.map((request) => asked(request, now)),
    ...picks.map((request) => otherTimes(request, now)),
    ...outgoing.map((request) => unanswered(request, now)),
    ...offered.map((request) => timesSent(request, now)),
  ].sort((one, other) => canAct(other) - canAct(one));
}

const canAct = ({ actions }: FightNotice) => Number(actions.length > 0);

const wasFor = ({ starts_at }: BookingRequest, now: Date) => ({
  label: "Was for",
  value: weekDayClock(starts_at, now),
});

function startOf(request: BookingRequest, now: Date) {
  if (hasPassed(request, now)) return wasFor(request, now);
  return request.instant
    ? { label: "Prep window", value: INSTANT_SOON }
    : { label: "Starts", value: weekDayClock(request.starts_at, now) };
}

const windowOf = (times: readonly string[]) => ({
  label: "Window",
  value: times.length > 0 ? "This week" : "Over",
});

function asked(request: BookingRequest, now: Date): FightNotice {
  const { id, challenger_name: name, fight_type, starts_at, instant } = request;
  const when = instant ? INSTANT_WHEN : weekDayClock(starts_at, now);
  const isLate = hasPassed(request, now);
  const accept = { kind: "accept", label: "Accept", spoken: `Accept ${name} at ${when}` } as const;
  return {
    id,
    requestId: id,
    status: "Fight request",
    isLive: true,
    title: `${isolated(name)} asked`,
    line: isLate ? "That time has passed" : `Head-to-head ${oneLift(fight_type)} challenge`,
    name,
    ...fightFacts(request),
    time: startOf(request, now),
    actions: [
      ...(isLate ? [] : [accept]),
      { kind: "counter", label: "Time's bad", spoken: `Send other times to ${name}` },
      { kind: "decline", label: "No fight", spoken: `Decline ${name}` },
    ],
  };
}

function otherTimes(request: BookingRequest, now: Date): FightNotice {
  const { id, opponent_name: name, length_minutes } = request;
  const times = timesAhead(request, now);
  return {
    id,
    requestId: id,
    status: "Other times",
    isLive: times.length > 0,
    title: `${isolated(name)} sent other times`,
    line: times.length > 0 ? "Sent another time" : TIMES_PASSED,
    name,
    ...fightFacts(request),
    time: windowOf(times),
    actions: times.map((start) => {
      const label = weekDayClock(start, now);
      return {
        kind: "pick",
        label,
        spoken: `Book ${label} for ${lengthLabel(length_minutes)}`,
        start,
      };
    }),
  };
}

function unanswered(request: BookingRequest, now: Date): FightNotice {
  const { id, opponent_name: name } = request;
  return {
    id,
    requestId: id,
    status: "Waiting",
    isLive: false,
    title: `Waiting on ${name}`,
    line: "They have not answered",
    name,
    ...fightFacts(request),
    time: startOf(request, now),
    actions: [
      { kind: "withdraw", label: "Pull it back", spoken: `Withdraw the challenge to ${name}` },
    ],
  };
}

function timesSent(request: BookingRequest, now: Date): FightNotice {
  const { id, challenger_name: name } = request;
  const times = timesAhead(request, now).map((start) => weekDayClock(start, now));
  return {
    id,
    requestId: id,
    status: "Waiting",
    isLive: false,
    title: `Waiting on ${name} to pick`,
    line: times.join(" · ") || TIMES_PASSED,
    name,
    ...fightFacts(request),
    time: windowOf(times),
    actions: [],
  };
}

const CLOSED = new Map([
  ["withdrawn", "Withdrawn"],
  ["rejected", "Rejected"],
]);

/** The challenges that nothing came of. */
export const closedChallenges = (desk: BookingDesk, now: Date): FightNotice[] =>
  splitDesk(desk).closed.map((request) => ({
    id: request.id,
    requestId: request.id,
    status: CLOSED.get(request.status) ?? "No fight",
    isLive: false,
    title: otherName(request),
    line: closedLine(request),
    name: otherName(request),
    ...fightFacts(request),
    time: wasFor(request, now),
    actions: [],
  }));
