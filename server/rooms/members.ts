/*
 * Lists the people of a room, changes their roles, removes them, lifts bans and hands the room
 * over. Changes to a person go through changeable, which refuses the owner; only a transfer moves
 * that role, so the room is never left without one.
 */
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { managedRoom, ownedRoom, visitOf } from "./access";
import { memberPage, roomDetail } from "./records";
import type { Room } from "./room";
import { memberIn, membersOf } from "./rooms";

/** Who is in a room, and what they may do there. */
export function memberRoutes(world: World): Routes {
  const routes = createRoutes();

  /** Somebody in the room whose place others may change: the owner's stays. */
  const changeable = (room: Room, userId: unknown) => {
    // Handlers write to the member found here and look it up in room.members, so membersOf has to
    // give the room's own objects.
    const member = membersOf(world, room).find(({ user_id }) => user_id === userId);
    if (!member) return refuse(404, "This person is no longer in the room.");
    return member.role === "owner" ? refuse(403, "The owner stays the owner.") : member;
  };
  const named = (context: RequestContext) => context.req.param("userId");

  routes.get("/:id/members", (context) => {
    const { room } = visitOf(world, context);
    return context.json(memberPage(world, context, room, context.req.query("before")));
  });

  routes.patch("/:id/members/:userId", async (context) => {
    const member = changeable(ownedRoom(world, context), named(context));
    const { role } = await bodyOf(context);
    // "owner" is refused here as well.
    if (role !== "admin" && role !== "member") return refuse(400, "There is no such role.");
    member.role = role;
    return context.json({ user_id: member.user_id, role });
  });

  routes.delete("/:id/members/:userId", (context) => {
    const room = managedRoom(world, context);
    const member = changeable(room, named(context));
    room.members.splice(room.members.indexOf(member), 1);
    // An admin who removes themselves simply leaves; somebody removed by another is banned too.
    if (member.user_id !== accountOf(context).id) room.banned.add(member.user_id);
    return context.body(null, 204);
  });

  routes.delete("/:id/bans/:userId", (context) => {
    // Lifting a ban doesn't bring the person back in. Without a ban, nothing changes and the
    // answer is the same.
    managedRoom(world, context).banned.delete(named(context) ?? "");
    return context.body(null, 204);
  });

  routes.post("/:id/transfer", async (context) => {
    const room = ownedRoom(world, context);
    // Found before any role changes: if the heir isn't in the room, or is the owner, this throws
    // and the owner keeps the role.
    const heir = changeable(room, (await bodyOf(context)).user_id);
    const owner = memberIn(room, accountOf(context));
    if (owner) owner.role = "admin";
    heir.role = "owner";
    return context.json(roomDetail(world, context, room));
  });

  return routes;
}
