import type { Account } from "../accounts";
import { areFriends } from "../friendships";
import { accountOf, type RequestContext } from "../http";
import { refuse } from "../refuse";
import { isInRoomsOf } from "../rooms/rooms";
import type { World } from "../world";
import type { Find } from "./find";
import { findAnywhere, libraryOf } from "./library";
import { findsIn, sharesWith } from "./shares";
import { isShelfVisible } from "./shelves";

/** The find of the path, when the account may read it. */
export function readableFind(world: World, context: RequestContext): Find {
  const account = accountOf(context);
  const found = findAnywhere(world, context.req.param("id") ?? "");
  // Somebody else's find isn't even admitted to exist.
  if (!found || !mayRead(world, account, found)) return refuse(404, "This save is no longer here.");
  return found.find;
}

/** The find of the path, when it is the account's own. */
export function ownFind(world: World, context: RequestContext): Find {
  const library = libraryOf(world, accountOf(context));
  const find = library.find(({ id }) => id === context.req.param("id"));
  return find ?? refuse(404, "This save is no longer in your library.");
}

/** Finds are read by their owner, in rooms that hold them, and by friends who were shown them. */
function mayRead(world: World, account: Account, { find, owner }: { find: Find; owner: Account }) {
  return (
    owner === account ||
    isInRoomsOf(world, account, find.id) ||
    sharesWith(world, account).some((share) => findsIn(world, share).includes(find)) ||
    (areFriends(world, account, owner.id) && isShelfVisible(world, owner, find.category))
  );
}
