import type { Account } from "../accounts";
import type { World } from "../world";
import type { Find } from "./find";
import { copyInto } from "./library";
import { knowsShelf, shelfShownTo } from "./shown-shelf";

/** Copies a find for somebody who saw it: without its owner's note, and on a shelf that they know. */
export const keepCopy = (world: World, account: Account, find: Find): Find =>
  copyInto(world, account, find, {
    note: "",
    category: shelfShownTo(world, account, find),
    isFiled: find.isFiled && knowsShelf(world, account, find),
  });
