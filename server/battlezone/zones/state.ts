/*
 * Builds the zones that a world starts with from the seeds. An open zone gets its people, present
 * since it was opened; one with a story is then filled by tell with the presence, chat, fight and
 * end that its replay reads.
 */
import { SECOND } from "../../clock";
import { stateOf, type World } from "../../world";
import { say } from "../live-chat";
import { newMatch } from "./match";
import { newZone, type Zone, type ZonePerson } from "./zone";
import { type SeededZone, ZONES } from "./zones.seeds";

/** The latest first. */
export const zonesOf = stateOf((world) => ZONES.map((zone) => seedZone(world, zone)));

function seedZone(world: World, seed: SeededZone): Zone {
  const { id, room, name, fightType, age, people, story } = seed;
  const createdAt = world.clock.startedAt - age;
  const zone = newZone({ id, room, name, fightType, by: people[0] ?? "", createdAt });
  zone.people = people.map((person, place) => seedPerson(person, place, createdAt));
  zone.presence = zone.people.map((person) => ({ at: createdAt, kind: "join", person }));
  // newZone counts as empty from its creation, so this must be cleared or the clock would end a
  // zone with people in it.
  if (people.length > 0) zone.emptySince = null;
  if (story) tell(world, zone, story);
  return zone;
}

const seedPerson = (id: string, place: number, joinedAt: number): ZonePerson => ({
  id,
  isHost: place === 0,
  isSpeaker: place < 2,
  heardAt: null,
  joinedAt,
  wasAsked: false,
});

/** Fills a zone that is over with what its recording shows. */
function tell(world: World, zone: Zone, story: NonNullable<SeededZone["story"]>): void {
  const at = (seconds: number) => zone.createdAt + seconds * SECOND;
  const { people, lines, fight, winner } = story;
  // The order of first appearance sets the roles: farhan, lucia and anita become host, speaker and
  // listener.
  const guests = [...new Set(people.map(([, , who]) => who))];
  zone.presence = people.map(([seconds, kind, who]) => {
    const person = seedPerson(who, guests.indexOf(who), zone.createdAt);
    return { at: at(seconds), kind, person };
  });
  for (const [seconds, by, text] of lines) say(world, zone.chat, by, text, at(seconds));

  const { times, ...offer } = fight;
  const [accepted, live, over] = times.map(at);
  const id = `${zone.id}-fight`;
  const match = newMatch({ ...offer, id, at: 0 }, zone.fightType, accepted ?? 0, () => true);
  match.liveAt = live ?? null;
  match.verdict = { at: over ?? 0, winner, reason: zone.fightType };
  zone.settled = [{ match, payouts: new Map() }];
  // The last coming or going ends it, at 65 seconds for "straight-faces"; the clock leaves ended
  // zones alone.
  zone.endedAt = zone.presence.at(-1)?.at ?? zone.createdAt;
}
