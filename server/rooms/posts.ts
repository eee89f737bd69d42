/*
 * Lists, adds, removes and likes the posts of a room, and copies a shown find into the reader's
 * own library. Posts live in the room's own array, latest first, and leave the server only as
 * records made for the account that asks. A new post also sets off an answer from the room's
 * neighbours.
 */
import { keepCopy } from "../finds/keep";
import { findAnywhere, libraryOf } from "../finds/library";
import { findRecord } from "../finds/records";
import { accountOf, bodyOf, createRoutes, pageOf, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { postOf, removeMessage, visitOf } from "./access";
import { postsFor } from "./hidden";
import { answerSoon } from "./neighbours";
import { noteReading } from "./reading";
import { postRecord } from "./records";
import { messageText, newComment, newPost } from "./room";

const PAGE = 30;

/** What is said and shown in rooms. */
export function postRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/:id/posts", (context) => {
    const { room, member } = visitOf(world, context);
    const account = accountOf(context);
    // Comes before the page is cut, so it counts as a reading whichever page is asked for.
    noteReading(world, account, room, member);
    const posts = postsFor(world, account, room);
    const page = pageOf(posts, context.req.query("before"), PAGE);
    const items = page.items.map((post) => postRecord(world, context, post));
    return context.json({ ...page, items });
  });

  routes.post("/:id/posts", async (context) => {
    const { room } = visitOf(world, context);
    const account = accountOf(context);
    const body = await bodyOf(context);
    const findId = textOf(body.find_id);
    // Only a find from the author's own library can be shown. With a find, any text sent along is
    // dropped, so a post carries one or the other.
    if (findId && !libraryOf(world, account).some(({ id }) => id === findId)) {
      refuse(404, "This save is no longer in your library.");
    }
    const text = findId ? "" : messageText(body.text);
    const post = newPost(newComment(account.id, text, world.clock.isoNow()), findId);
    // Added at the front, since paging and the room's latest line both take the first post as the
    // newest.
    room.posts.unshift(post);
    answerSoon(world, room, post);
    return context.json(postRecord(world, context, post), 201);
  });

  routes.delete("/posts/:id", (context) => {
    const { room, post } = postOf(world, context);
    removeMessage(context, room, room.posts, post);
    return context.body(null, 204);
  });

  routes.on(["POST", "DELETE"], "/posts/:id/like", (context) => {
    const { liked_by } = postOf(world, context).post;
    // One handler serves both methods. The likes are a set of account ids, so a repeated like or
    // unlike leaves the count unchanged.
    const liked = context.req.method === "POST";
    if (liked) liked_by.add(accountOf(context).id);
    else liked_by.delete(accountOf(context).id);
    return context.json({ liked, like_count: liked_by.size });
  });

  routes.post("/posts/:id/save", (context) => {
    const found = findAnywhere(world, postOf(world, context).post.find_id);
    if (!found) return refuse(404, "There is no save in this message.");
    const copy = keepCopy(world, accountOf(context), found.find);
    return context.json(findRecord(world, context, copy), 201);
  });

  return routes;
}
