/*
 * Lets members invite friends into a room, and lets those friends list, accept or decline what
 * they got. The invites share one array per world and have no status: one is open while it lies
 * there and waitingFor lets it through. Listing, answering and isInvited all use that filter, so
 * they agree on what is open.
 */
import type { Account } from "../accounts";
import { isoTime } from "../clock";
import { areFriends } from "../friendships";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { visitOf } from "./access";
import type { Room } from "./room";
import { join, memberIn, roomsOf } from "./rooms";
import { FRIEND_INVITES } from "./rooms.seeds";

interface FriendInvite {
  id: string;
  room_id: string;
  from: string;
  to: string;
  created_at: string;
}

/**
 * Seeds carry an age instead of a time, which is taken off the start of the clock. The first seed
 * becomes friend-invite-1; later invites get random ids and don't collide with these.
 */
const invitesOf = stateOf((world): FriendInvite[] =>
  FRIEND_INVITES.map(({ age, ...invite }, index) => ({
    ...invite,
    id: `friend-invite-${index + 1}`,
    created_at: isoTime(world.clock.startedAt - age),
  })),
);

/** The invites that still wait for the account, each with its room, the latest first. */
function waitingFor(world: World, account: Account) {
  const rooms = new Map(roomsOf(world).map((room) => [room.id, room]));
  return invitesOf(world)
    .flatMap((invite) => {
      const room = rooms.get(invite.room_id);
      if (invite.to !== account.id || !room) return [];
      // Invites to a room that the account is in or banned from are passed over, not deleted. One
      // can show up again when the ban is lifted.
      return memberIn(room, account) || room.banned.has(account.id) ? [] : [{ invite, room }];
    })
    .sort((a, b) => b.invite.created_at.localeCompare(a.invite.created_at));
}

export function isInvited(world: World, account: Account, room: Room): boolean {
  return waitingFor(world, account).some((waiting) => waiting.room === room);
}

/** Friends bring each other into rooms. */
export function friendInviteRoutes(world: World): Routes {
  const routes = createRoutes();

  const received = (context: RequestContext) => {
    const waiting = waitingFor(world, accountOf(context));
    // Searches only what waits for the asker, so the id of somebody else's invite gives 404 as
    // well.
    const found = waiting.find(({ invite }) => invite.id === context.req.param("id"));
    return found ?? refuse(404, "This invite is no longer open.");
  };
  const remove = (invite: FriendInvite) => {
    // Finds the invite by identity, which works because waitingFor hands on the stored objects and
    // not copies.
    invitesOf(world).splice(invitesOf(world).indexOf(invite), 1);
  };

  routes.get("/friend-invites", (context) =>
    context.json(
      waitingFor(world, accountOf(context)).map(({ invite, room }) => ({
        id: invite.id,
        room_id: room.id,
        room_name: room.name,
        inviter_name: nameOf(world, invite.from),
        created_at: invite.created_at,
      })),
    ),
  );

  routes.post("/friend-invites/:id/accept", (context) => {
    // Looked up before join: once the account is a member, waitingFor no longer returns the
    // invite.
    const { invite, room } = received(context);
    join(world, room, accountOf(context));
    remove(invite);
    return context.json({ id: room.id });
  });

  routes.post("/friend-invites/:id/decline", (context) => {
    remove(received(context).invite);
    return context.body(null, 204);
  });

  routes.post("/:id/friend-invites", async (context) => {
    const { room, member } = visitOf(world, context);
    const to = textOf((await bodyOf(context)).user_id);
    if (!areFriends(world, accountOf(context), to)) refuse(403, "You can invite friends only.");
    // Who may remove people may ask them back.
    if (member.role !== "member") room.banned.delete(to);
    if (room.banned.has(to)) refuse(403, "The owner and admins decide whether they can come back.");
    const invite = { room_id: room.id, from: member.user_id, to };
    // The sender doesn't count. If two members invite the same friend into a room, the first
    // invite stays, the second adds nothing, and both get 204.
    const isSame = (other: FriendInvite) => other.room_id === room.id && other.to === to;
    if (!invitesOf(world).some(isSame)) {
      invitesOf(world).push({
        ...invite,
        id: crypto.randomUUID(),
        created_at: world.clock.isoNow(),
      });
    }
    return context.body(null, 204);
  });

  return routes;
}
