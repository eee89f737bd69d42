/*
 * Turns a stored find into the record that one viewer gets, with the note, the shelf and the
 * publishing date depending on who is looking.
 */
import { accountOf, type RequestContext } from "../http";
import { pictureUrl } from "../pictures/pictures";
import { isInRooms } from "../rooms/rooms";
import type { World } from "../world";
import type { Find } from "./find";
import { libraryOf } from "./library";
import { isShownToFriends, shelfShownTo } from "./shown-shelf";

/** A find as the viewer may see it: notes are for their writer alone. */
export function findRecord(world: World, context: RequestContext, find: Find) {
  // Taken out by name so that the spread of the rest doesn't hand them on; only category comes
  // back, as the shelf shown to this viewer.
  const { picture, photo, isFiled, ownShelf, analysis, ...record } = find;
  const account = accountOf(context);
  // Compared by identity, so the find must be the stored object and not a copy.
  const mine = libraryOf(world, account).includes(find);
  const image_url = pictureUrl(context, picture) || undefined;
  const category = shelfShownTo(world, account, find);
  const isSeen = isInRooms(world, find.id) || (mine && isShownToFriends(world, account, find));
  return {
    ...record,
    category,
    topic: category,
    note: mine ? find.note : "",
    mine,
    published_at: find.published_at ?? (isSeen ? find.created_at : null),
    analysis: { ...analysis, meta: { ...analysis.meta, image_url } },
  };
}
