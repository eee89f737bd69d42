import { type Account, accountsOf } from "../accounts";
import { isoTime } from "../clock";
import { areFriends } from "../friendships";
import { stateOf, type World } from "../world";
import type { Find } from "./find";
import { idOfSaved, libraryOf } from "./library";
import { FRIEND_SHARES } from "./shares.seeds";

/** One find, or a whole shelf as it stands, that somebody showed to a friend. */
export interface Share {
  id: string;
  from: string;
  to: string;
  /** "" when a whole shelf is shared. */
  find_id: string;
  shelf_name: string;
  created_at: string;
  isKept: boolean;
}

const sharesOf = stateOf((world): Share[] =>
  FRIEND_SHARES.map(({ from, to, age, find, shelf = "" }, index) => ({
    id: `share-${index + 1}`,
    from,
    to,
    find_id: find ? idOfSaved(from, find) : "",
    shelf_name: shelf,
    created_at: isoTime(world.clock.startedAt - age),
    isKept: false,
  })),
);

/** What friends have shown to the account, the latest first. It ends with the friendship. */
export function sharesWith(world: World, account: Account): Share[] {
  return sharesOf(world)
    .filter((share) => share.to === account.id && areFriends(world, account, share.from))
    .filter((share) => findsIn(world, share).length > 0)
    .sort((a, b) => b.created_at.localeCompare(a.created_at));
}

export function findsIn(world: World, { from, find_id, shelf_name }: Share): Find[] {
  const sharer = accountsOf(world).get(from);
  const library = sharer ? libraryOf(world, sharer) : [];
  return library.filter(({ id, category }) => (find_id ? id === find_id : category === shelf_name));
}

/** Whether a find of the account's is among what it has shown to friends. */
export const isShared = (world: World, account: Account, find: Find): boolean =>
  sharesOf(world).some(
    (share) =>
      share.from === account.id &&
      areFriends(world, account, share.to) &&
      findsIn(world, share).includes(find),
  );

/** What still waits there isn't shown to the same friend twice. */
export function addShare(
  world: World,
  share: Pick<Share, "from" | "to" | "find_id" | "shelf_name">,
) {
  const isSame = (other: Share) =>
    !other.isKept &&
    (["from", "to", "find_id", "shelf_name"] as const).every((part) => other[part] === share[part]);
  if (sharesOf(world).some(isSame)) return;
  const created_at = world.clock.isoNow();
  sharesOf(world).push({ ...share, id: crypto.randomUUID(), created_at, isKept: false });
}

/** Who has kept a find from its own page isn't asked again whether to keep it. */
export function settleShares(world: World, account: Account, { id }: Find): void {
  for (const share of sharesWith(world, account)) {
    if (share.find_id === id) share.isKept = true;
  }
}

/** A shelf that was shared stays shared under its new name. */
export function renameSharedShelf(world: World, { id }: Account, name: string, newName: string) {
  for (const share of sharesOf(world)) {
    if (share.from === id && share.shelf_name === name) share.shelf_name = newName;
  }
}

/** Whom a shelf was shown to ends with it: a later one of its name is another shelf. */
export function unshareShelf(world: World, { id }: Account, name: string): void {
  const shares = sharesOf(world).filter(
    ({ from, shelf_name }) => from === id && shelf_name === name,
  );
  for (const share of shares) removeShare(world, share);
}

export function removeShare(world: World, share: Share): void {
  sharesOf(world).splice(sharesOf(world).indexOf(share), 1);
}
