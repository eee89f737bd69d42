/*
 * Makes invite links, resolves their tokens, lets people in by them and takes them back. Invites
 * are kept on their room, so a token is looked up by going through the rooms. Showing and
 * accepting both use invitedRoom and so refuse alike. Every member can make a link, but only the
 * owner and admins can revoke one.
 */
import { DAY, isoTime } from "../clock";
import { accountOf, createRoutes, type RequestContext, type Routes } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { managedRoom, visitOf } from "./access";
import { roomDetail, roomRecord } from "./records";
import { join, roomsOf } from "./rooms";

const LASTS = 7 * DAY;

/** Links that let anybody in who has them, for a while. */
export function inviteRoutes(world: World): Routes {
  const routes = createRoutes();

  const invitedRoom = (context: RequestContext) => {
    // People type tokens by hand, in whatever letter case.
    const token = context.req.param("token")?.toLowerCase();
    // Tokens are made in lower case, which is why lowering the typed one is enough to match.
    for (const room of roomsOf(world)) {
      const invite = room.invites.find((entry) => entry.token === token);
      if (!invite) continue;
      if (invite.revoked) refuse(410, "This invite was taken back. Ask for a new one.");
      // ISO times compare as text in order of time. An invite still works at the very moment it
      // expires.
      if (invite.expires_at < world.clock.isoNow()) {
        refuse(410, "This invite has expired. Ask for a new one.");
      }
      return room;
    }
    return refuse(404, "We don't know this invite.");
  };

  routes.get("/invites/:token", (context) =>
    context.json(roomRecord(world, context, invitedRoom(context))),
  );

  routes.post("/invites/:token/accept", (context) => {
    const room = invitedRoom(context);
    join(world, room, accountOf(context));
    return context.json(roomDetail(world, context, room));
  });

  routes.post("/:id/invites", (context) => {
    const { room } = visitOf(world, context);
    const now = world.clock.now();
    // Keeps the time down to the second: 4 digits for the year and 2 each for month, day, hour,
    // minute and second make 14.
    const digits = isoTime(now).replace(/\D/g, "").slice(0, 14);
    const invite = {
      id: crypto.randomUUID(),
      token: `kiru-${digits}-${crypto.randomUUID().replaceAll("-", "")}`,
      expires_at: isoTime(now + LASTS),
      revoked: false,
    };
    room.invites.push(invite);
    return context.json({ token: invite.token, expires_at: invite.expires_at }, 201);
  });

  routes.delete("/:id/invites/:inviteId", (context) => {
    const room = managedRoom(world, context);
    const invite = room.invites.find(({ id }) => id === context.req.param("inviteId"));
    if (!invite) return refuse(404, "This invite is no longer here.");
    // Marked and not removed, so that its link gives 410 with a reason, not 404.
    invite.revoked = true;
    return context.body(null, 204);
  });

  return routes;
}
