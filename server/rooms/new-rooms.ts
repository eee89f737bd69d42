/*
 * Creates rooms with their first collections, and suggests a name, a description and finds for a
 * room around a tag. A suggestion stores nothing. Collections are built by newCollection, which
 * other routes can use for a room that exists already, and they refer to finds by id.
 */
import type { Account } from "../accounts";
import { OTHER } from "../finds/find";
import { libraryOf } from "../finds/library";
import { searchFinds } from "../finds/search";
import { DEFAULT_SHELVES } from "../finds/shelves";
import {
  accountOf,
  bodyOf,
  createRoutes,
  type Fields,
  isRecord,
  type Routes,
  textOf,
  textsOf,
} from "../http";
import type { World } from "../world";
import { roomDetail } from "./records";
import { type Collection, newMember, newRoom, roomName } from "./room";
import { addRoom } from "./rooms";

const SUGGESTED_FINDS = 12;

export function newRoomRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.post("/", async (context) => {
    const account = accountOf(context);
    const body = await bodyOf(context);
    // A missing list, or entries that aren't records, lead to fewer collections or none, not to an
    // error.
    const sources = Array.isArray(body.collections) ? body.collections.filter(isRecord) : [];
    const collections = sources.map((source) => newCollection(world, account, source));
    const held = collections.flatMap(({ items }) => items.map(({ find_id }) => find_id));
    // The first find with a picture in the order of the library, not of the collections, gives the
    // cover. Without one the cover stays empty.
    const cover = libraryOf(world, account).find(({ id, picture }) => picture && held.includes(id));
    const room = newRoom({
      name: roomName(body.name),
      description: textOf(body.description).trim(),
      cover: cover?.picture ?? "",
      members: [newMember(account.id, "owner", world.clock.isoNow())],
      collections,
    });
    addRoom(world, room);
    return context.json(roomDetail(world, context, room), 201);
  });

  /** A room around a tag, with the finds of the account that would fit. */
  routes.post("/suggest", async (context) => {
    // The hash goes first, then the spaces around the rest: "# tea " becomes "tea", and the
    // suggested name "Tea".
    const tag = textOf((await bodyOf(context)).tag)
      .replace(/^#/, "")
      .trim();
    const finds = searchFinds(libraryOf(world, accountOf(context)), { q: tag });
    return context.json({
      name: tag.charAt(0).toUpperCase() + tag.slice(1),
      description: `For everybody who can't get enough of ${tag}.`,
      find_ids: finds.slice(0, SUGGESTED_FINDS).map(({ id }) => id),
    });
  });

  return routes;
}

/**
 * A collection is named after the topic that its finds share, else after their shelf, if that is one
 * that everybody has: what people call their own is theirs.
 */
export function newCollection(world: World, account: Account, source: Fields): Collection {
  const shelf = textOf(source.source_shelf);
  const source_shelf = DEFAULT_SHELVES.includes(shelf) ? shelf : OTHER;
  const source_topic = textOf(source.source_topic);
  const chosen = textsOf(source.find_ids);
  // Goes through the account's own library, so ids from elsewhere are ignored, an id sent twice
  // counts once, and the library sets the order.
  const finds = libraryOf(world, account).filter(({ id }) => chosen.includes(id));
  // Each item gets an id of its own beside that of its find, and it is this id that removes it
  // from the collection.
  return {
    id: crypto.randomUUID(),
    name: source_topic || source_shelf,
    source_shelf,
    source_topic,
    items: finds.map(({ id }) => ({ id: crypto.randomUUID(), find_id: id })),
  };
}
