/*
 * Carries a fight and its stakes from challenge to payout. A challenge only waits in the zone's
 * offers; accepting it takes both stakes and queues a match, and proceedFights starts queued
 * matches one at a time, runs them by the clock and settles each that has a verdict. Giving up
 * ends or removes a fight from outside that loop. Pulse is taken before a match is queued or a
 * backer noted, so settling only pays out.
 */
import { accountsOf } from "../../accounts";
import { balancesOf } from "../../balances";
import { setPublishRight } from "../../live/seats";
import { actsByItself, nameOf } from "../../people";
import { refuse } from "../../refuse";
import type { World } from "../../world";
import { isInMatch, type Match, newMatch, type Offer } from "./match";
import { beginMatch, DROPPED, proceedMatch } from "./match-course";
import { pulsePayouts } from "./pulse-payouts";
import { liveRoomOf, personIn, type Zone } from "./zone";

/** Brings the fights of a zone to where they stand by now. */
export function proceedFights(world: World, zone: Zone, now: number): void {
  // Several fights may have ended since the last call, so it goes on until the current one has no
  // verdict or the queue is empty.
  while (true) {
    if (!zone.current) begin(world, zone);
    const verdict = zone.current && proceedMatch(zone.current, now);
    if (!verdict) return;
    settle(world, zone);
  }
}

function begin(world: World, zone: Zone): void {
  const match = zone.queue.shift();
  if (!match) return;
  // The countdown runs from the previous verdict or the acceptance, whichever is later, not from
  // this call: a verdict at 40 s, an acceptance at 30 s and a call at 50 s give 40 s.
  const free = zone.settled.at(-1)?.match.verdict?.at ?? 0;
  beginMatch(match, Math.max(free, match.at));
  zone.current = match;
  for (const { id } of match.fighters) setPublishRight(world, liveRoomOf(zone), id, true);
}

function settle(world: World, zone: Zone): void {
  const match = zone.current;
  if (!match?.verdict) return;
  const { fighters, stake, verdict } = match;
  zone.current = null;
  for (const { id } of fighters) {
    const person = personIn(zone, id);
    // The right that begin gave ends here, except for hosts and speakers; whoever is no longer in
    // the zone loses it too.
    const speaks = person !== undefined && (person.isHost || person.isSpeaker);
    setPublishRight(world, liveRoomOf(zone), id, speaks);
    // Both stakes were taken on acceptance. With a stake of 3 the winner gets 6 and the loser
    // nothing; without a winner each gets 3 back.
    if (verdict.winner === null) pay(world, id, stake);
    else if (verdict.winner === id) pay(world, id, 2 * stake);
  }
  const payouts = pulsePayouts(match);
  for (const [id, pulse] of payouts) pay(world, id, pulse);
  zone.settled.push({ match, payouts });
}

/**
 * A negative amount takes pulse away. No balance is checked here, so callers do that first;
 * without an account nothing happens.
 */
function pay(world: World, userId: string, pulse: number): void {
  const account = accountsOf(world).get(userId);
  if (account) balancesOf(world, account).pulse += pulse;
}

const pulseOf = (world: World, userId: string): number => {
  const account = accountsOf(world).get(userId);
  return account ? balancesOf(world, account).pulse : 0;
};

/** Whoever gives up loses; a fight that still waits for its turn is off. */
export function concede(
  world: World,
  zone: Zone,
  userId: string,
  reason: "left" | "drop",
  at: number,
): void {
  const { current } = zone;
  if (current && isInMatch(current, userId)) {
    const winner = current.fighters.find(({ id }) => id !== userId)?.id ?? null;
    // A verdict that already stands is kept, so giving up late can't change it.
    current.verdict ??= { at, winner, reason };
    settle(world, zone);
  }
  // The filter makes a copy, so splicing the queue can't skip an entry. Both get their stake back,
  // even the one who gives up.
  for (const match of zone.queue.filter((entry) => isInMatch(entry, userId))) {
    zone.queue.splice(zone.queue.indexOf(match), 1);
    for (const { id } of match.fighters) pay(world, id, match.stake);
  }
}

export function offer(
  world: World,
  zone: Zone,
  sender: string,
  recipient: string,
  stake: number,
): void {
  if (!personIn(zone, recipient)) refuse(404, "They have left the zone.");
  if (sender === recipient) refuse(400, "You can't challenge yourself.");
  if (!Number.isInteger(stake) || stake < 0) refuse(400, "The stake must be a whole number.");
  if (zone.offers.some((other) => other.sender === sender)) {
    refuse(409, "Take back your open challenge first.");
  }
  if (pulseOf(world, sender) < stake) refuse(402, "You don't have enough pulse.");
  const at = world.clock.now();
  zone.offers.push({ id: crypto.randomUUID(), sender, recipient, stake, at });
}

/** Takes both stakes, and lets the fight wait for its turn. */
export function accept(world: World, zone: Zone, accepted: Offer): void {
  const { sender, recipient, stake } = accepted;
  // Both balances are checked before either stake is taken, so a refusal leaves everything as it
  // was.
  if (pulseOf(world, recipient) < stake) refuse(402, "You don't have enough pulse.");
  if (pulseOf(world, sender) < stake) {
    refuse(409, `${nameOf(world, sender) || "The other one"} doesn't have enough pulse any more.`);
  }
  for (const id of [sender, recipient]) pay(world, id, -stake);
  const isBetweenThem = (other: Offer) =>
    [sender, recipient].includes(other.sender) && [sender, recipient].includes(other.recipient);
  zone.offers = zone.offers.filter((other) => !isBetweenThem(other));
  const now = world.clock.now();
  zone.queue.push(newMatch(accepted, zone.fightType, now, (id) => actsByItself(world, id)));
  proceedFights(world, zone, now);
}

/** Those who watch back one of the two, while the fight is live. */
export function back(world: World, match: Match, userId: string, on: string, pulse: number): void {
  if (match.phase !== "live") refuse(409, "Pulse can be sent while a fight is live.");
  if (isInMatch(match, userId)) refuse(403, "You are in this fight.");
  if (!isInMatch(match, on)) refuse(400, "They don't fight here.");
  if (!Number.isInteger(pulse) || pulse < 1) refuse(400, "Send at least 1 pulse.");
  const given = match.backers.get(userId);
  if (given && given.on !== on) refuse(409, "You have backed the other one.");
  if (pulseOf(world, userId) < pulse) refuse(402, "You don't have enough pulse.");
  pay(world, userId, -pulse);
  // Sending 2 and then 3 to the same fighter leaves one entry of 5.
  match.backers.set(userId, { on, pulse: (given?.pulse ?? 0) + pulse });
}

export const isDropped = ({ verdict }: Match): boolean => verdict?.reason === DROPPED;
