/*
 * Builds the routes for listing, saving, changing, copying and publishing finds and for their
 * thumbnails. A handler first gets its find through ownFind, where the owner alone may act, or
 * readableFind, where others may look too. It then changes that object in place and answers with a
 * findRecord made for the asker. Reading a link goes on by the clock after the answer, so a newly
 * saved find comes back as pending.
 */
import {
  accountOf,
  bodyOf,
  createRoutes,
  pageOf,
  type RequestContext,
  type Routes,
  textOf,
  textsOf,
} from "../http";
import { pictureAnswer } from "../pictures/pictures";
import { refuse } from "../refuse";
import type { World } from "../world";
import { ownFind, readableFind } from "./access";
import { analyse } from "./analysis";
import { type Find, isBeingRead } from "./find";
import { keepCopy } from "./keep";
import { copyInto, libraryOf, saveFind } from "./library";
import { photoAnswer } from "./photo";
import { linkIn } from "./read-source";
import { findRecord } from "./records";
import { searchFinds } from "./search";
import { settleShares } from "./shares";
import { shelfMeant, shelfSummaries } from "./shelves";

const PAGE = 20;
const LONGEST_PAGE = 100;
const RELATED = 6;
/** In signs, as fields count them: an emoji is one. */
const LONGEST_NOTE = 2100;

/** The saved finds themselves. */
export function findRoutes(world: World): Routes {
  const routes = createRoutes();

  const answer = (context: RequestContext, find: Find) =>
    context.json(findRecord(world, context, find));

  routes.get("/finds", (context) => {
    const { before, limit, ...filter } = context.req.query();
    const finds = searchFinds(libraryOf(world, accountOf(context)), filter);
    // A limit that is missing, 0 or not a number gives 20, and 500 gives 100.
    const page = pageOf(finds, before, Math.min(Number(limit) || PAGE, LONGEST_PAGE));
    const items = page.items.map((find) => findRecord(world, context, find));
    // Covers the whole library, whatever the filter and page.
    return context.json({ ...page, items, shelves: shelfSummaries(world, context) });
  });

  routes.post("/finds", async (context) => {
    const body = await bodyOf(context);
    const [url, text, photo] = [body.url, body.text, body.image_b64].map((part) =>
      textOf(part).trim(),
    );
    // The parts were trimmed above, so blanks alone count as nothing.
    if (!url && !text && !photo) refuse(400, "There is nothing to save yet.");
    const find = saveFind(world, accountOf(context), {
      url: url || linkIn(text),
      text,
      photo,
      source_app: textOf(body.source_app),
    });
    return answer(context, find);
  });

  routes.get("/finds/:id", (context) => answer(context, readableFind(world, context)));

  routes.patch("/finds/:id", async (context) => {
    const find = ownFind(world, context);
    const { note, tags } = await bodyOf(context);
    // Spreading counts code points, where length would count most emojis as two. It comes before
    // any change, so a refused note leaves the tags alone as well.
    if ([...textOf(note)].length > LONGEST_NOTE) refuse(400, "This note is too long.");
    if (note !== undefined) find.note = textOf(note);
    // Replaces the whole list; a later analysis that learns something writes its own tags over it.
    if (tags !== undefined) find.tags = textsOf(tags);
    return answer(context, find);
  });

  routes.delete("/finds/:id", (context) => {
    const library = libraryOf(world, accountOf(context));
    // Compares by identity, so ownFind has to give the library's own object: for a copy, indexOf
    // gives -1 and splice would drop the last find.
    library.splice(library.indexOf(ownFind(world, context)), 1);
    return context.body(null, 204);
  });

  routes.post("/finds/:id/enrich", (context) => {
    const find = ownFind(world, context);
    // Sets a fresh analysis object, which silences the timers of an earlier one.
    analyse(world, find);
    return answer(context, find);
  });

  routes.post("/finds/:id/move", async (context) => {
    const find = ownFind(world, context);
    const shelf = shelfMeant(world, accountOf(context), (await bodyOf(context)).shelf);
    // Where a find only waits until it is read, nobody has put it yet.
    const isThere = shelf === find.category && (find.isFiled || !isBeingRead(find));
    if (isThere) refuse(409, "This save is already on that collection.");
    // The isFiled mark keeps an analysis that is still running from choosing the shelf afterwards.
    Object.assign(find, { category: shelf, isFiled: true });
    return answer(context, find);
  });

  routes.post("/finds/:id/clone", async (context) => {
    const find = ownFind(world, context);
    const category = shelfMeant(world, accountOf(context), (await bodyOf(context)).shelf);
    // Unlike keeping, this leaves the note on the copy, as both belong to the same account.
    return answer(context, copyInto(world, accountOf(context), find, { category, isFiled: true }));
  });

  routes.post("/finds/:id/keep", (context) => {
    const find = readableFind(world, context);
    // Takes the find off the offers made to this account, so that it isn't offered again once
    // kept.
    settleShares(world, accountOf(context), find);
    return answer(context, keepCopy(world, accountOf(context), find));
  });

  for (const [action, isPublic] of [
    ["publish", true],
    ["unpublish", false],
  ] as const) {
    routes.post(`/finds/:id/${action}`, (context) => {
      const find = ownFind(world, context);
      find.published_at = isPublic ? world.clock.isoNow() : null;
      return answer(context, find);
    });
  }

  routes.get("/finds/:id/related", (context) => {
    const { id, tags } = readableFind(world, context);
    // Searches the asker's own library, even when the find belongs to somebody else. One common
    // tag is enough, and the latest six are sent.
    const others = libraryOf(world, accountOf(context)).filter((find) => find.id !== id);
    const related = others.filter((find) => find.tags.some((tag) => tags.includes(tag)));
    return context.json(related.slice(0, RELATED).map((find) => findRecord(world, context, find)));
  });

  routes.get("/finds/:id/thumbnail", (context) => {
    const { photo, picture } = readableFind(world, context);
    // The user's own photo goes before the picture of the source.
    if (photo) return photoAnswer(photo);
    return pictureAnswer(picture) ?? refuse(404, "This save has no picture.");
  });

  return routes;
}
