import { MINUTE, SECOND } from "../../clock";
import { setPublishRight } from "../../live/seats";
import type { World } from "../../world";
import { concede, proceedFights } from "./fights";
import { isInMatch } from "./match";
import { liveRoomOf, type Presence, personIn, type Zone, type ZonePerson } from "./zone";

/** Whose app is silent for so long has lost the fight that they are in, and then their place. */
const SILENCE = { loses: 15 * SECOND, leaves: 20 * SECOND };
/** How long a place is kept for who is only away. */
const AWAY = MINUTE;

export function enter(world: World, zone: Zone, userId: string): void {
  if (personIn(zone, userId)) return;
  const now = world.clock.now();
  const kept = zone.away.find(({ until, person }) => person.id === userId && until > now)?.person;
  const person = {
    id: userId,
    isHost: kept?.isHost ?? false,
    isSpeaker: kept?.isSpeaker ?? false,
    heardAt: now,
    joinedAt: now,
    wasAsked: false,
  };
  // Nobody else could let others speak.
  if (!zone.people.some(({ isHost }) => isHost)) person.isHost = true;
  zone.away = zone.away.filter((place) => place.person.id !== userId);
  zone.people.push(person);
  zone.emptySince = null;
  note(zone, "join", person, now);
}

/** An app that is put away asks for nothing more: whoever fights, or soon will, is waited for as in any silence. */
export function goAway(world: World, zone: Zone, userId: string): void {
  const fights = zone.current ? [zone.current, ...zone.queue] : zone.queue;
  if (!fights.some((match) => isInMatch(match, userId))) depart(world, zone, userId, true);
}

/** Takes somebody out of a zone; who fights loses, and the last host passes the role on. */
export function depart(world: World, zone: Zone, userId: string, isAway: boolean): void {
  const now = world.clock.now();
  const person = personIn(zone, userId);
  if (!person) return;
  concede(world, zone, userId, "left", now);
  zone.people = zone.people.filter((other) => other !== person);
  zone.offers = zone.offers.filter(
    ({ sender, recipient }) => sender !== userId && recipient !== userId,
  );
  if (isAway) zone.away.push({ until: now + AWAY, person });
  note(zone, "leave", person, now);
  const [next] = zone.people;
  if (!next) zone.emptySince = now;
  else if (!zone.people.some(({ isHost }) => isHost)) giveRole(world, zone, next, { isHost: true });
}

export function giveRole(
  world: World,
  zone: Zone,
  person: ZonePerson,
  role: Partial<Pick<ZonePerson, "isHost" | "isSpeaker">>,
): void {
  Object.assign(person, role);
  setPublishRight(world, liveRoomOf(zone), person.id, mayPublish(zone, person));
  note(zone, "role", person, world.clock.now());
}

/** Listeners are seen and heard while they fight. */
export const mayPublish = ({ current }: Zone, { id, isHost, isSpeaker }: ZonePerson): boolean =>
  isHost || isSpeaker || (current?.fighters.some((fighter) => fighter.id === id) ?? false);

/** Misses those whose phones have fallen silent. */
export function missTheSilent(world: World, zone: Zone): void {
  const now = world.clock.now();
  const heard = zone.people.flatMap(({ id, heardAt }) => (heardAt === null ? [] : { id, heardAt }));
  // Of two fighters who have both gone, the first to go has lost.
  for (const { id, heardAt } of heard.sort((one, other) => one.heardAt - other.heardAt)) {
    const lostAt = heardAt + SILENCE.loses;
    if (now >= lostAt) {
      // What happened before still counts.
      proceedFights(world, zone, lostAt);
      concede(world, zone, id, "drop", lostAt);
    }
    if (now - heardAt >= SILENCE.leaves) depart(world, zone, id, true);
  }
}

function note(zone: Zone, kind: Presence["kind"], person: ZonePerson, at: number): void {
  zone.presence.push({ at, kind, person: { ...person } });
}
