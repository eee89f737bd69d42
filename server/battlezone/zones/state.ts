import { MINUTE } from "../../clock";
import { stateOf, type World } from "../../world";
import { newZone, type Zone } from "./zone";
import { type SeededZone, ZONES } from "./zones.seeds";

/** The latest first. */
export const zonesOf = stateOf((world) => ZONES.map((zone) => seedZone(world, zone)));

function seedZone(world: World, seed: SeededZone): Zone {
  const { id, room, name, fightType, age, people, hasEnded } = seed;
  const createdAt = world.clock.startedAt - age;
  const zone = newZone({ id, room, name, fightType, by: people[0] ?? "", createdAt });
  zone.people = people.map((person, place) => ({
    id: person,
    isHost: place === 0,
    isSpeaker: place < 2,
    heardAt: null,
    joinedAt: createdAt,
  }));
  zone.presence = zone.people.map((person) => ({ at: createdAt, kind: "join", person }));
  if (people.length > 0) zone.emptySince = null;
  if (hasEnded) zone.endedAt = createdAt + 20 * MINUTE;
  return zone;
}
