/*
 * Derives an account's shelves from its finds and lets it make, rename, delete and show them. A
 * shelf has no record of its own: it exists while a find has its name as category or while the
 * name is in the made set. A rename or a delete therefore has to reach the finds, both sets of
 * notes and the shares that carry the name.
 */
import { type Account, accountStateOf } from "../accounts";
import { DAY, isoTime } from "../clock";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { pictureUrl } from "../pictures/pictures";
import { refuse } from "../refuse";
import type { World } from "../world";
import { OTHER } from "./find";
import { libraryOf } from "./library";
import { renameSharedShelf, unshareShelf } from "./shares";

/** The shelves that the app knows by itself, in its order. They show up with their first find. */
export const DEFAULT_SHELVES = ["Places", "Recipes", "Watch", "Read", "Products", "How-to", OTHER];
/**
 * A find saved exactly three days ago no longer counts, as the comparison below is strict.
 */
const FRESH = 3 * DAY;

/** What shelves have beyond their finds: some are empty, some may be seen by friends. */
const shelfNotesOf = accountStateOf(() => ({
  made: new Set<string>(),
  visible: new Set<string>(),
}));

/**
 * Default shelves in use come first, then made ones, then the other used ones; the set keeps the
 * first place of a repeated name. With finds on Zines, Recipes and Places and a made shelf Trips,
 * the result is Places, Recipes, Trips, Zines.
 */
export function shelfNames(world: World, account: Account): string[] {
  const used = new Set(libraryOf(world, account).map(({ category }) => category));
  const defaults = DEFAULT_SHELVES.filter((name) => used.has(name));
  return [...new Set([...defaults, ...shelfNotesOf(world, account).made, ...used])];
}

/**
 * Shelves are hidden from friends until their name is put into the visible set.
 */
export function isShelfVisible(world: World, account: Account, name: string): boolean {
  return shelfNotesOf(world, account).visible.has(name);
}

/** The shelf that a user means: an existing one in whatever letter case, else a new one. */
export function shelfMeant(world: World, account: Account, text: unknown): string {
  const name = nameFrom(text);
  const known = [...shelfNames(world, account), ...DEFAULT_SHELVES];
  return known.find((shelf) => shelf.toLowerCase() === name.toLowerCase()) ?? name;
}

/**
 * Blanks at the ends go and runs of blanks become one, so "  Old   maps " gives "Old maps"; a name
 * of blanks alone is refused.
 */
function nameFrom(text: unknown): string {
  return (
    textOf(text).trim().replace(/\s+/g, " ") || refuse(400, "Write a name for the collection.")
  );
}

export function shelfSummaries(world: World, context: RequestContext) {
  const account = accountOf(context);
  const freshFrom = isoTime(world.clock.now() - FRESH);
  return shelfNames(world, account).map((category) => {
    const finds = libraryOf(world, account).filter((find) => find.category === category);
    // The first find in library order that has a picture, which needn't be the first on the shelf.
    // An empty shelf gets an empty id.
    const cover = finds.find(({ picture }) => picture);
    return {
      category,
      count: finds.length,
      fresh_count: finds.filter(({ created_at }) => created_at > freshFrom).length,
      cover_image_url: pictureUrl(context, cover?.picture ?? ""),
      cover_find_id: cover?.id ?? "",
    };
  });
}

export function shelfRoutes(world: World): Routes {
  const routes = createRoutes();

  // Needs the exact name, letter case included, unlike shelfMeant.
  const existing = (account: Account, name: string) =>
    shelfNames(world, account).includes(name) ? name : refuse(404, "This shelf is no longer here.");

  routes.post("/finds/shelves", async (context) => {
    const account = accountOf(context);
    const name = shelfMeant(world, account, (await bodyOf(context)).name);
    // For a shelf that exists already this only notes its name, so it then outlasts its last find.
    shelfNotesOf(world, account).made.add(name);
    return context.json({ name }, 201);
  });

  routes.patch("/finds/shelves", async (context) => {
    const account = accountOf(context);
    const body = await bodyOf(context);
    const name = existing(account, textOf(body.name).trim());
    const meant = shelfMeant(world, account, body.new_name);
    // Shelves can't be merged by a rename. A default name without finds is still free, so "places"
    // can become the new Places.
    if (meant !== name && shelfNames(world, account).includes(meant)) {
      refuse(409, `You already have a shelf called ${meant}.`);
    }
    // Under its own name only the letter case is new.
    const newName = meant === name ? nameFrom(body.new_name) : meant;
    for (const find of libraryOf(world, account)) {
      if (find.category === name) Object.assign(find, { category: newName, isFiled: true });
    }
    // The new name enters only those sets that held the old one, so a hidden shelf stays hidden.
    for (const names of Object.values(shelfNotesOf(world, account))) {
      if (names.delete(name)) names.add(newName);
    }
    renameSharedShelf(world, account, name, newName);
    return context.json({ name: newName });
  });

  /** Takes the finds on the shelf along. */
  routes.delete("/finds/shelves", (context) => {
    const account = accountOf(context);
    const name = existing(account, context.req.query("name") ?? "");
    const library = libraryOf(world, account);
    // Changes the array in place because it is the account's library itself. The filter runs
    // before splice empties the array, so it still sees every find.
    library.splice(0, library.length, ...library.filter(({ category }) => category !== name));
    // Otherwise the shelf would live on as an empty one, or a later shelf of that name would be
    // visible from the start.
    for (const names of Object.values(shelfNotesOf(world, account))) names.delete(name);
    unshareShelf(world, account, name);
    return context.body(null, 204);
  });

  routes.post("/finds/shelves/friend-visibility", async (context) => {
    const account = accountOf(context);
    const { shelf_name, visible } = await bodyOf(context);
    const name = existing(account, textOf(shelf_name).trim());
    const { visible: seen } = shelfNotesOf(world, account);
    // Only a real true shows the shelf; a missing value or the text "true" hides it.
    if (visible === true) seen.add(name);
    else seen.delete(name);
    return context.json({ shelf_name: name, visible: seen.has(name) });
  });

  return routes;
}
