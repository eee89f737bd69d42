import { accountOf, type RequestContext } from "../http";
import { pictureUrl } from "../pictures/pictures";
import type { World } from "../world";
import type { Find } from "./find";
import { libraryOf } from "./library";

/** A find as the viewer may see it: notes are for their writer alone. */
export function findRecord(world: World, context: RequestContext, find: Find) {
  const { picture, photo, isFiled, analysis, ...record } = find;
  const mine = libraryOf(world, accountOf(context)).includes(find);
  const image_url = pictureUrl(context, picture) || undefined;
  return {
    ...record,
    note: mine ? find.note : "",
    topic: find.category,
    mine,
    analysis: { ...analysis, meta: { ...analysis.meta, image_url } },
  };
}
