/*
 * Serves a single room: showing it, previewing it, changing or deleting it, and joining, leaving
 * or muting it. Each route first gets its room from a helper that also decides whether the caller
 * may go on, and only then changes anything. Most changes answer with the room's full detail,
 * built after the change, so the app sees the new state at once.
 */
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { ownedRoom, roomOf, visitOf } from "./access";
import { isInvited } from "./friend-invites";
import { roomDetail, roomRecord } from "./records";
import { type Room, roomName } from "./room";
import { join, memberIn, removeRoom } from "./rooms";

/** What a room is, and coming into it and going. */
export function oneRoomRoutes(world: World): Routes {
  const routes = createRoutes();

  const answer = (context: RequestContext, room: Room) =>
    context.json(roomDetail(world, context, room));

  /** Private rooms show themselves to those who are in them or invited. */
  const openRoom = (context: RequestContext) => {
    const room = roomOf(world, context);
    const account = accountOf(context);
    const isOpen = room.is_public || memberIn(room, account) || isInvited(world, account, room);
    return isOpen ? room : refuse(403, "This room is private. Ask for an invite.");
  };

  routes.get("/:id", (context) => {
    const { room, member } = visitOf(world, context);
    // Set before the answer is built, because the unseen count is worked out from it: opening a
    // room answers with its earlier posts already seen.
    member.seen_at = world.clock.isoNow();
    return answer(context, room);
  });

  routes.get("/:id/preview", (context) =>
    context.json(roomRecord(world, context, openRoom(context))),
  );

  routes.patch("/:id", async (context) => {
    const room = ownedRoom(world, context);
    const { name, description, is_public } = await bodyOf(context);
    // A field left out stays as it is, but a blank name is refused. The name comes first, so a
    // refused one leaves the description and the visibility untouched too.
    if (name !== undefined) room.name = roomName(name);
    if (description !== undefined) room.description = textOf(description).trim();
    if (typeof is_public === "boolean") room.is_public = is_public;
    return answer(context, room);
  });

  routes.delete("/:id", (context) => {
    removeRoom(world, ownedRoom(world, context));
    return context.body(null, 204);
  });

  routes.post("/:id/join", (context) => {
    const room = openRoom(context);
    join(world, room, accountOf(context));
    return answer(context, room);
  });

  routes.post("/:id/leave", (context) => {
    const room = roomOf(world, context);
    const member = memberIn(room, accountOf(context));
    if (member?.role === "owner") refuse(409, "Make somebody else the owner first.");
    // Who has left already, or was removed, is out all the same.
    if (member) room.members.splice(room.members.indexOf(member), 1);
    return context.body(null, 204);
  });

  routes.post("/:id/mute", async (context) => {
    const { room, member } = visitOf(world, context);
    // Only a literal true mutes; anything else, even a missing field, unmutes.
    member.muted = (await bodyOf(context)).muted === true;
    return answer(context, room);
  });

  return routes;
}
