/*
 * Takes reports of messages and blocks of people. Both handlers add an id to what is hidden from
 * the caller's account, a message for a report and a person for a block, and a report also leaves
 * an entry with the room.
 */
import { accountOf, bodyOf, createRoutes, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { hiddenFrom } from "./hidden";
import { joinedRoomsOf } from "./rooms";

/** What somebody reports or blocks is gone for them; those who run the room hear of reports. */
export function safetyRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.post("/reports", async (context) => {
    const account = accountOf(context);
    const id = textOf((await bodyOf(context)).target_id);
    // Only joined rooms are searched, posts and comments alike, so an id from elsewhere ends in
    // the 404.
    const room = joinedRoomsOf(world, account).find(({ posts }) =>
      posts.some((post) => [post, ...post.comments].some((message) => message.id === id)),
    );
    if (!room) return refuse(404, "This message is no longer here.");
    // The entry holds an id of its own and the time, not the message's id.
    room.reports.push({ id: crypto.randomUUID(), created_at: world.clock.isoNow() });
    hiddenFrom(world, account).messages.add(id);
    return context.body(null, 204);
  });

  routes.post("/blocks", async (context) => {
    const account = accountOf(context);
    const userId = textOf((await bodyOf(context)).user_id);
    if (userId === account.id) refuse(400, "You can't block yourself.");
    hiddenFrom(world, account).people.add(userId);
    return context.body(null, 204);
  });

  return routes;
}
