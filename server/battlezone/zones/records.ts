/*
 * Turns zones and their fights into plain snake_case records for JSON answers, seen from the side
 * of one account. zoneRecord tells of the zone and the people in it. fightsRecord gathers open
 * offers, waiting matches, the current match and the last result, and builds them with the smaller
 * functions below it. Offers, matches and results share the fields of offerRecord, and the match
 * and result records spread it first and add their own.
 */
import type { Account } from "../../accounts";
import { balancesOf } from "../../balances";
import { isoTime } from "../../clock";
import type { RequestContext } from "../../http";
import { nameOf } from "../../people";
import { pictureUrl } from "../../pictures/pictures";
import type { World } from "../../world";
import { isDropped } from "./fights";
import { isInMatch, type Match, type Offer } from "./match";
import { personIn, type Settled, type Zone } from "./zone";
import { FACES } from "./zones.seeds";

const timeOrNull = (time: number | null) => (time === null ? null : isoTime(time));

/**
 * The end is checked first, so an ended zone stays "ended" whether or not people are still listed
 * in it.
 */
export const statusOf = ({ endedAt, people }: Zone) =>
  endedAt !== null ? "ended" : people.length > 0 ? "live" : "empty";

/** A zone as one account sees it. */
export function zoneRecord(world: World, context: RequestContext, account: Account, zone: Zone) {
  const { id, room, name, fightType, createdAt, emptySince, people } = zone;
  // Undefined for an account that is in the room but not in the zone; the fields about "you" then
  // fall back to false.
  const you = personIn(zone, account.id);
  return {
    id,
    room_id: room,
    name,
    fight_type: fightType,
    status: statusOf(zone),
    created_at: isoTime(createdAt),
    empty_since: timeOrNull(emptySince),
    you_are_host: you?.isHost ?? false,
    you_are_inside: you !== undefined,
    pulse_balance: balancesOf(world, account).pulse,
    people_count: people.length,
    people: people.map((person) => ({
      user_id: person.id,
      display_name: nameOf(world, person.id),
      identity: person.id,
      avatar_url: pictureUrl(context, FACES[person.id] ?? ""),
      is_host: person.isHost,
      is_speaker: person.isSpeaker,
      is_you: person.id === account.id,
    })),
  };
}

/** All fights of a zone as one account sees them. */
export function fightsRecord(world: World, account: Account, zone: Zone) {
  const own = zone.offers.find(({ sender }) => sender === account.id);
  // Settled matches lie with the latest last, so the search runs from the back. Dropped ones are
  // passed over: an earlier real result stays on show, or null if there is none.
  const last = zone.settled.findLast(({ match }) => !isDropped(match));
  return {
    server_now: world.clock.isoNow(),
    pulse_balance: balancesOf(world, account).pulse,
    outgoing: own ? offerRecord(world, own) : null,
    incoming: zone.offers
      .filter(({ recipient }) => recipient === account.id)
      .map((offer) => offerRecord(world, offer)),
    queue: zone.queue.map((match) => matchRecord(world, account, match)),
    current: zone.current && matchRecord(world, account, zone.current),
    result: last ? resultRecord(world, account, last) : null,
  };
}

const offerRecord = (world: World, { id, sender, recipient, stake }: Offer) => ({
  id,
  sender_id: sender,
  sender_name: nameOf(world, sender),
  recipient_id: recipient,
  recipient_name: nameOf(world, recipient),
  stake,
});

function matchRecord(world: World, account: Account, match: Match) {
  // The sender must be the first fighter and the recipient the second, since points, readiness and
  // pulse are told apart by this order alone.
  const [sender, recipient] = match.fighters;
  const you = match.fighters.find(({ id }) => id === account.id);
  const backed = match.backers.get(account.id);
  // Sums over the backers anew at each call. With backers of 5 and 3 on one fighter and 4 on the
  // other, it gives 8 and 4.
  const pulseOn = (fighter: string) =>
    [...match.backers.values()].reduce(
      (sum, { on, pulse }) => sum + (on === fighter ? pulse : 0),
      0,
    );
  // Whoever knew the shape before "Go" would lose by showing it.
  const isCalled = match.goAt !== null && world.clock.now() >= match.goAt;
  return {
    ...offerRecord(world, match),
    status: match.phase,
    countdown_ends_at: timeOrNull(match.countdownEndsAt),
    ready_ends_at: timeOrNull(match.readyEndsAt),
    live_at: timeOrNull(match.liveAt),
    go_at: timeOrNull(match.goAt),
    called_shape: isCalled ? match.calledShape : "",
    pose_by: isCalled ? timeOrNull(match.poseBy) : null,
    sender_points: sender.points,
    recipient_points: recipient.points,
    reveal_at: timeOrNull(match.revealAt),
    closes_at: timeOrNull(match.closesAt),
    sender_ready: sender.isReady,
    recipient_ready: recipient.isReady,
    you_are_in_it: isInMatch(match, account.id),
    you_ready: you?.isReady ?? false,
    sender_pulse: pulseOn(sender.id),
    recipient_pulse: pulseOn(recipient.id),
    you_pulse: backed?.pulse ?? 0,
    you_pulse_on: backed?.on ?? null,
  };
}

function resultRecord(world: World, account: Account, { match, payouts }: Settled) {
  // Null both without a verdict and when nobody has won. you_lost has to rule null out, or both
  // fighters of a void match would be told that they lost. Onlookers have neither won nor lost,
  // whatever they backed.
  const winner = match.verdict?.winner ?? null;
  const isIn = isInMatch(match, account.id);
  return {
    ...offerRecord(world, match),
    winner_id: winner,
    winner_name: winner ? nameOf(world, winner) : "",
    reason: match.verdict?.reason ?? "",
    you_won: isIn && winner === account.id,
    you_lost: isIn && winner !== null && winner !== account.id,
    you_pulse_sent: match.backers.get(account.id)?.pulse ?? 0,
    you_pulse_back: payouts.get(account.id) ?? 0,
  };
}
