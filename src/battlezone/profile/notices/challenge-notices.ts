import { weekDayClock } from "../../../words/week-day-clock";
import { lengthLabel } from "../../core/fight-length";
import { oneLift } from "../../core/lifts";
import {
  closedLine,
  INSTANT_SOON,
  INSTANT_WHEN,
  otherName,
  splitDesk,
} from "../booking/booking-rules";
import type { BookingDesk, BookingRequest } from "../booking/bookings-client";
import { type FightNotice, fightFacts, THIS_WEEK } from "./fight-notice";

/** The challenges that wait for somebody, those first that wait for the user. */
export function openChallenges(desk: BookingDesk, now: Date): FightNotice[] {
  const { incoming, picks, outgoing, offered } = splitDesk(desk);
  return [
    ...incoming.map((request) => asked(request, now)),
    ...picks.map((request) => otherTimes(request, now)),
    ...outgoing.map((request) => unanswered(request, now)),
    ...offered.map((request) => timesSent(request, now)),
  ];
}

const startOf = ({ instant, starts_at }: BookingRequest, now: Date) =>
  instant
    ? { label: "Prep window", value: INSTANT_SOON }
    : { label: "Starts", value: weekDayClock(starts_at, now) };

function asked(request: BookingRequest, now: Date): FightNotice {
  const { id, challenger_name: name, fight_type, starts_at, instant } = request;
  const when = instant ? INSTANT_WHEN : weekDayClock(starts_at, now);
  return {
    id,
    requestId: id,
    status: "Fight request",
    isLive: true,
    title: `${name} asked`,
    line: `Head-to-head ${oneLift(fight_type)} challenge`,
    name,
    ...fightFacts(request),
    time: startOf(request, now),
    actions: [
      { kind: "accept", label: "Accept", spoken: `Accept ${name} at ${when}` },
      { kind: "counter", label: "Time's bad", spoken: `Send other times to ${name}` },
      { kind: "decline", label: "No fight", spoken: `Decline ${name}` },
    ],
  };
}

function otherTimes(request: BookingRequest, now: Date): FightNotice {
  const { id, opponent_name: name, length_minutes, proposals } = request;
  return {
    id,
    requestId: id,
    status: "Other times",
    isLive: true,
    title: `${name} sent other times`,
    line: "Sent another time",
    name,
    ...fightFacts(request),
    time: THIS_WEEK,
    // The same time can have been offered twice.
    actions: [...new Set(proposals)].map((start) => {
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
  const { id, challenger_name: name, proposals } = request;
  const times = proposals.map((start) => weekDayClock(start, now)).filter(Boolean);
  return {
    id,
    requestId: id,
    status: "Waiting",
    isLive: false,
    title: `Waiting on ${name} to pick`,
    line: times.join(" · ") || "Nothing is booked until they pick",
    name,
    ...fightFacts(request),
    time: THIS_WEEK,
    actions: [],
  };
}

const CLOSED: Record<string, string> = { withdrawn: "Withdrawn", rejected: "Rejected" };

/** The challenges that nothing came of. */
export const closedChallenges = (desk: BookingDesk, now: Date): FightNotice[] =>
  splitDesk(desk).closed.map((request) => ({
    id: request.id,
    requestId: request.id,
    status: CLOSED[request.status] ?? "No fight",
    isLive: false,
    title: otherName(request),
    line: closedLine(request),
    name: otherName(request),
    ...fightFacts(request),
    time: { label: "Starts", value: weekDayClock(request.starts_at, now) },
    actions: [],
  }));
