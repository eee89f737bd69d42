/*
 * Builds an account's notices afresh at each request from its friendships and the shares it has
 * received, and notes which were read. Because nothing else is stored, a notice vanishes with its
 * cause, such as a declined request or an ended friendship. Read marks outlive a single request,
 * so the notice ids have to come out the same each time.
 */
import type { Account } from "./accounts";
import { type Share, sharesWith } from "./finds/shares";
import { type Friendship, friendshipsOf, otherIn, relationOf } from "./friendships";
import { accountOf, bodyOf, createRoutes, type Routes } from "./http";
import { nameOf } from "./people";
import { createReadMarks, isRead, markRead } from "./read-marks";
import type { World } from "./world";

const readMarksOf = createReadMarks();

/** Notices follow from the friendships and shares themselves; only what was read is kept. */
export function friendNoticeRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/friends/notices", (context) => {
    const account = accountOf(context);
    const marks = readMarksOf(world, account);
    const notices = [
      ...friendshipsOf(world, account).flatMap((entry) => friendshipNotice(entry, account)),
      ...sharesWith(world, account).map(shareNotice),
    ];
    // Both lists come sorted, but friendships by when they were asked; an accept notice carries
    // the later date, so the merged list needs its own order.
    notices.sort((a, b) => b.created_at.localeCompare(a.created_at));
    return context.json(
      notices.map((notice) => ({
        ...notice,
        actor_name: nameOf(world, notice.actor_id),
        read: isRead(marks, notice),
      })),
    );
  });

  routes.post("/friends/notices/read", async (context) => {
    const { id } = await bodyOf(context);
    // The time goes along for calls without an id, which settle what is there so far; an accept
    // that comes later is still unread.
    markRead(readMarksOf(world, accountOf(context)), id, world.clock.isoNow());
    return context.body(null, 204);
  });

  return routes;
}

/** Somebody asks the account, or has said yes to it. */
function friendshipNotice(friendship: Friendship, account: Account) {
  const { id, asked_at, accepted_at } = friendship;
  const notice = { actor_id: otherIn(friendship, account), friendship_id: id };
  // Once answered, the request is no longer "incoming" and its notice disappears.
  if (relationOf(friendship, account) === "incoming") {
    return [{ ...notice, id: `request-${id}`, kind: "request", created_at: asked_at }];
  }
  // Only the one who asked hears of a yes. The empty array lets flatMap drop the entry.
  if (!accepted_at || friendship.from !== account.id) return [];
  return [{ ...notice, id: `accept-${id}`, kind: "accept", created_at: accepted_at }];
}

function shareNotice({ id, from, find_id, shelf_name, created_at }: Share) {
  // The prefixes keep a request, its later accept and a share apart in one list.
  const notice = { id: `share-${id}`, kind: "share", actor_id: from, created_at };
  return { ...notice, share_id: id, find_id, shelf_name };
}
