import type { Account } from "../accounts";
import { areFriends, friendshipsOf } from "../friendships";
import type { World } from "../world";
import type { Find } from "./find";
import { findAnywhere } from "./library";
import { isShared, sharesWith } from "./shares";
import { isShelfVisible } from "./shelves";

/** Whether the account may know the shelf that a find is on: its own, or one that a friend shows. */
export function knowsShelf(world: World, account: Account, find: Find): boolean {
  const owner = findAnywhere(world, find.id)?.owner;
  if (!owner || owner === account) return true;
  const { category } = find;
  return (
    (areFriends(world, account, owner.id) && isShelfVisible(world, owner, category)) ||
    sharesWith(world, account).some(
      ({ from, shelf_name }) => from === owner.id && shelf_name === category,
    )
  );
}

/** What people call their shelves is theirs: to others, a find is on the one that suits it. */
export const shelfShownTo = (world: World, account: Account, find: Find): string =>
  knowsShelf(world, account, find) ? find.category : find.ownShelf;

/** Whether friends see a find of the account's, by itself or with its shelf. */
export const isShownToFriends = (world: World, account: Account, find: Find): boolean =>
  isShared(world, account, find) ||
  (isShelfVisible(world, account, find.category) &&
    friendshipsOf(world, account).some(({ accepted_at }) => accepted_at !== null));
