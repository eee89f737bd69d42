/*
 * Lists, adds and deletes the replies that lie on each post object. Reading and writing go through
 * postOf, which looks only into rooms that the account has joined and skips posts it has hidden.
 * Deleting searches for the reply itself.
 */
import { accountOf, bodyOf, createRoutes, pageOf, type Routes } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { postOf, removeMessage } from "./access";
import { shownTo } from "./hidden";
import { commentRecord } from "./records";
import { messageText, newComment } from "./room";
import { joinedRoomsOf } from "./rooms";

const PAGE = 20;

/** Replies to posts, the latest first. */
export function commentRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/posts/:id/comments", (context) => {
    const comments = shownTo(world, accountOf(context), postOf(world, context).post.comments);
    const records = comments.map((comment) => commentRecord(world, context, comment));
    return context.json(pageOf(records, context.req.query("before"), PAGE));
  });

  routes.post("/posts/:id/comments", async (context) => {
    const { post } = postOf(world, context);
    const text = messageText((await bodyOf(context)).text);
    const comment = newComment(accountOf(context).id, text, world.clock.isoNow());
    // Put in front, because the list is kept and paged with the latest first.
    post.comments.unshift(comment);
    return context.json(commentRecord(world, context, comment), 201);
  });

  routes.delete("/comments/:id", (context) => {
    // The path names the reply but not its post, so all posts of the joined rooms are searched,
    // also those that the account has hidden.
    for (const room of joinedRoomsOf(world, accountOf(context))) {
      for (const { comments } of room.posts) {
        const comment = comments.find(({ id }) => id === context.req.param("id"));
        if (!comment) continue;
        // Throws if the account may not delete this reply, so 204 means that it is gone.
        removeMessage(context, room, comments, comment);
        return context.body(null, 204);
      }
    }
    return refuse(404, "This reply is no longer here.");
  });

  return routes;
}
