import { type Account, accountStateOf, accountsOf } from "../accounts";
import { findAnywhere } from "../finds/library";
import type { World } from "../world";
import type { Comment, Post, Room } from "./room";

/** What somebody no longer wants to see: single messages, and all that some people write. */
export const hiddenFrom = accountStateOf(() => ({
  messages: new Set<string>(),
  people: new Set<string>(),
}));

/** The messages that are there for the viewer: their writers still have an account. */
export function shownTo<Message extends Comment>(
  world: World,
  viewer: Account,
  messages: Message[],
): Message[] {
  const hidden = hiddenFrom(world, viewer);
  return messages.filter(
    ({ id, author_id }) =>
      !hidden.messages.has(id) && !hidden.people.has(author_id) && accountsOf(world).has(author_id),
  );
}

/** The posts of a room as the viewer sees them. One that shows a find goes with the find. */
export function postsFor(world: World, viewer: Account, room: Room): Post[] {
  return shownTo(world, viewer, room.posts).filter(
    ({ find_id }) => !find_id || findAnywhere(world, find_id),
  );
}
