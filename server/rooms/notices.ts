/*
 * Builds an account's notices from the rooms it has joined and serves them as one list, newest
 * first. Notices aren't stored: each request derives them anew from posts, comments, members,
 * zones and reports. Only the read marks are kept for the account, and fetching the list sets none
 * of them; that takes a separate post with the notice's id.
 */
import type { Account } from "../accounts";
import { zonesOf } from "../battlezone/zones/state";
import { isoTime } from "../clock";
import { accountOf, bodyOf, createRoutes, type Routes } from "../http";
import { createReadMarks, isRead, markRead } from "../read-marks";
import type { World } from "../world";
import { postsFor, shownTo } from "./hidden";
import type { Comment, Room } from "./room";
import { joinedRoomsOf, memberIn, membersOf } from "./rooms";

const LATEST = 60;

const readMarksOf = createReadMarks();

interface Event {
  id: string;
  created_at: string;
}

/** What others have done in a room since the account joined it; muted rooms are silent. */
function noticesFrom(world: World, account: Account, room: Room) {
  const member = memberIn(room, account);
  if (!member || member.muted) return [];

  const byOthers = ({ author_id }: Comment) => author_id !== account.id;
  const posts = postsFor(world, account, room);
  // The keys become the kind of each notice. A join has no id of its own, so room and user id make
  // one that stays the same between requests, as a mark set by id needs. Reports reach owners and
  // admins only.
  const events: Record<string, Event[]> = {
    post: posts.filter(byOthers),
    comment: posts.flatMap(({ comments }) => shownTo(world, account, comments)).filter(byOthers),
    join: membersOf(world, room)
      .filter((other) => other !== member)
      .map(({ user_id, joined_at }) => ({ id: `${room.id}-${user_id}`, created_at: joined_at })),
    live: zonesOf(world)
      .filter(
        ({ room: roomId, by, people }) =>
          roomId === room.id && by !== account.id && people.length > 0,
      )
      .map(({ id, createdAt }) => ({ id, created_at: isoTime(createdAt) })),
    report: member.role === "member" ? [] : room.reports,
  };
  const marks = readMarksOf(world, account);
  return Object.entries(events)
    .flatMap(([kind, list]) => list.map(({ id, created_at }) => ({ id, kind, created_at })))
    .filter(({ created_at }) => created_at > member.joined_at)
    .map((event) => ({
      ...event,
      room_id: room.id,
      room_name: room.name,
      read: isRead(marks, event),
    }));
}

export function noticeRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/notices", (context) => {
    const account = accountOf(context);
    const notices = joinedRoomsOf(world, account).flatMap((room) =>
      noticesFrom(world, account, room),
    );
    // ISO times sort as text, so comparing b with a puts the newest first. The cut comes after all
    // rooms are merged: one busy room may fill all sixty places.
    notices.sort((a, b) => b.created_at.localeCompare(a.created_at));
    return context.json(notices.slice(0, LATEST));
  });

  routes.post("/notices/read", async (context) => {
    const { id } = await bodyOf(context);
    markRead(readMarksOf(world, accountOf(context)), id, world.clock.isoNow());
    return context.body(null, 204);
  });

  // Notices reach a phone through the maker's push service, which this world doesn't have.
  routes.post("/push-token", (context) => context.body(null, 204));

  return routes;
}
