/*
 * Creates, renames, deletes and pages through the collections of a room, and takes single items
 * out of them. The handlers resolve the room first, and the helpers for that throw when they
 * refuse, so nothing after them runs for somebody without the right. Members may read items;
 * changes are for the owner and answer with the new state of the whole room.
 */
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { ownedRoom, visitOf } from "./access";
import { newCollection } from "./new-rooms";
import { itemPage, roomDetail } from "./records";
import type { Collection, Room } from "./room";

/** Finds that lie in a room for good, by theme. */
export function collectionRoutes(world: World): Routes {
  const routes = createRoutes();
  const path = "/:id/collections/:collectionId";

  // Throws instead of giving undefined, so callers can use the result at once, even inside
  // indexOf.
  const collectionIn = ({ collections }: Room, context: RequestContext): Collection =>
    collections.find(({ id }) => id === context.req.param("collectionId")) ??
    refuse(404, "This collection is no longer here.");

  routes.post("/:id/collections", async (context) => {
    const room = ownedRoom(world, context);
    room.collections.push(newCollection(world, accountOf(context), await bodyOf(context)));
    return context.json(roomDetail(world, context, room), 201);
  });

  routes.patch(path, async (context) => {
    const room = ownedRoom(world, context);
    const name = textOf((await bodyOf(context)).name).trim();
    // The left side is evaluated first: an unknown collection gives 404 even if the name is blank
    // too. A name of spaces is empty after trim() and gives 400, with the old name untouched.
    collectionIn(room, context).name = name || refuse(400, "Write a name for the collection.");
    return context.json(roomDetail(world, context, room));
  });

  routes.delete(path, (context) => {
    const room = ownedRoom(world, context);
    room.collections.splice(room.collections.indexOf(collectionIn(room, context)), 1);
    return context.json(roomDetail(world, context, room));
  });

  routes.get(`${path}/items`, (context) => {
    const { room } = visitOf(world, context);
    const collection = collectionIn(room, context);
    return context.json(itemPage(world, context, collection, context.req.query("before")));
  });

  routes.delete(`${path}/items/:itemId`, (context) => {
    const room = ownedRoom(world, context);
    const { items } = collectionIn(room, context);
    const item = items.findIndex(({ id }) => id === context.req.param("itemId"));
    // Has to come before splice: an index of -1 would remove the last item.
    if (item < 0) refuse(404, "This save is no longer in the collection.");
    items.splice(item, 1);
    return context.json(roomDetail(world, context, room));
  });

  return routes;
}
