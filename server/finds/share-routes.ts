/*
 * Lets an account show a friend one find or a whole shelf, and lets that friend look at it, keep
 * copies or turn it down. A share holds an id or a shelf name instead of the finds, so findsIn
 * looks them up in the sharer's library at each request. The routes for a single share go through
 * received first, which ties the share to the account that asks.
 */
import { areFriends } from "../friendships";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import type { World } from "../world";
import { keepCopy } from "./keep";
import { libraryOf } from "./library";
import { findRecord } from "./records";
import { addShare, findsIn, removeShare, sharesWith } from "./shares";
import { shelfNames } from "./shelves";

/** Finds and shelves that friends show each other. */
export function shareRoutes(world: World): Routes {
  const routes = createRoutes();

  // Searches only what sharesWith returns, so a share meant for somebody else, one from an ended
  // friendship and one whose finds are gone get the same 404 as an unknown id.
  const received = (context: RequestContext) => {
    const shares = sharesWith(world, accountOf(context));
    const share = shares.find(({ id }) => id === context.req.param("id"));
    return share ?? refuse(404, "This share is no longer here.");
  };

  routes.get("/finds/friend-shares", (context) => {
    // Kept shares leave this list but stay stored, so their finds can still be opened by id.
    const waiting = sharesWith(world, accountOf(context)).filter(({ isKept }) => !isKept);
    return context.json(
      waiting.map((share) => ({
        id: share.id,
        kind: share.find_id ? "find" : "shelf",
        shelf_name: share.shelf_name,
        find_id: share.find_id,
        find_title: share.find_id ? findsIn(world, share)[0]?.title : "",
        sharer_name: nameOf(world, share.from),
      })),
    );
  });

  routes.post("/finds/friend-shares", async (context) => {
    const account = accountOf(context);
    const body = await bodyOf(context);
    const to = textOf(body.user_id);
    const find_id = textOf(body.find_id);
    // A find wins over a shelf: if both are sent, the shelf name is dropped, so a share never
    // names both.
    const shelf_name = find_id ? "" : textOf(body.shelf_name);
    if (!areFriends(world, account, to)) refuse(403, "You can share with friends only.");
    const isOwn = find_id
      ? libraryOf(world, account).some(({ id }) => id === find_id)
      : shelfNames(world, account).includes(shelf_name);
    if (!isOwn) refuse(404, "This is no longer in your library.");
    addShare(world, { from: account.id, to, find_id, shelf_name });
    return context.body(null, 204);
  });

  routes.get("/finds/friend-shares/:id/finds", (context) =>
    context.json(findsIn(world, received(context)).map((find) => findRecord(world, context, find))),
  );

  routes.post("/finds/friend-shares/:id/keep", (context) => {
    // A second keep finds isKept set, copies nothing and still answers 204.
    const share = received(context);
    // Older finds first, so that the copies lie in the sharer's order.
    const finds = share.isKept ? [] : findsIn(world, share).toReversed();
    for (const find of finds) keepCopy(world, accountOf(context), find);
    share.isKept = true;
    return context.body(null, 204);
  });

  routes.post("/finds/friend-shares/:id/decline", (context) => {
    removeShare(world, received(context));
    return context.body(null, 204);
  });

  return routes;
}
