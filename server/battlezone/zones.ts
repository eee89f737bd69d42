/*
 * Answers two requests about the zones in ZONES, both limited to rooms that the account has
 * joined. One gathers the zones of all those rooms and adds each room's name; the other takes a
 * single room and refuses whoever has not joined it. Both build their records with the same
 * function, so a zone looks alike in either answer.
 */
import { isoTime } from "../clock";
import { accountOf, createRoutes, type Routes } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import { joinedRoomsOf } from "../rooms/rooms";
import type { World } from "../world";
import { type SeededZone, ZONES } from "./zones.seeds";

/** The private zones of the rooms that the account is in. Nobody can enter them yet. */
export function zoneRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/battlezone/zones/recent/", (context) => {
    const rooms = joinedRoomsOf(world, accountOf(context));
    // A zone whose room is not joined gives an empty list, which flatMap drops; the order of ZONES
    // stays.
    const recent = ZONES.flatMap((zone) => {
      const room = rooms.find(({ id }) => id === zone.room);
      return room ? [{ ...recordOf(world, zone), room_name: room.name }] : [];
    });
    return context.json(recent);
  });

  routes.get("/battlezone/zones/by-room/:id/", (context) => {
    const id = context.req.param("id");
    if (!joinedRoomsOf(world, accountOf(context)).some((room) => room.id === id)) {
      refuse(403, "Join this room first.");
    }
    return context.json(
      ZONES.filter(({ room }) => room === id).map((zone) => recordOf(world, zone)),
    );
  });

  return routes;
}

/**
 * The age counts back from the clock's start, not from now, so created_at doesn't move between
 * requests.
 */
function recordOf(world: World, { id, room, name, fightType, age, people }: SeededZone) {
  return {
    id,
    room_id: room,
    name,
    fight_type: fightType,
    status: people.length > 0 ? "live" : "ended",
    created_at: isoTime(world.clock.startedAt - age),
    people_count: people.length,
    people: people.map((user_id) => ({ user_id, display_name: nameOf(world, user_id) })),
  };
}
