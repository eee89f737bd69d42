/*
 * Serves the routes for finding people, asking them, answering them and ending friendships. Each
 * route works out the relation from the stored friendship at that moment, and personRecord shapes
 * the people in the answers. A request is a friendship without accepted_at: accepting fills in the
 * date, while declining and ending both remove the entry.
 */
import { type Account, accountsOf } from "./accounts";
import { SECOND } from "./clock";
import {
  askForFriendship,
  endFriendship,
  type Friendship,
  friendshipsOf,
  friendshipWith,
  otherIn,
  relationOf,
} from "./friendships";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "./http";
import { actsByItself } from "./people";
import { plainWords } from "./plain-words";
import { refuse } from "./refuse";
import type { World } from "./world";

/**
 * Has a sentence for each relation except "none", which the request route rules out before it
 * looks here. A new relation needs its own entry.
 */
const ALREADY = {
  friends: "You are friends already.",
  requested: "You have asked already. The answer is up to them.",
  incoming: "They have asked you first. Answer their request.",
};

/** Finding people, asking them and answering them. */
export function friendRoutes(world: World): Routes {
  const routes = createRoutes();

  const person = (id: string) =>
    accountsOf(world).get(id) ?? refuse(404, "This person is no longer here.");
  // The 404 in person doesn't break these lists, as friendshipsOf already leaves out people
  // without an account.
  const othersIn = (account: Account, friendships: Friendship[]) =>
    friendships.map((entry) => personRecord(world, account, person(otherIn(entry, account))));

  routes.get("/friends", (context) => {
    const account = accountOf(context);
    const friends = friendshipsOf(world, account).filter(({ accepted_at }) => accepted_at);
    return context.json({ items: othersIn(account, friends) });
  });

  routes.get("/friends/search", (context) => {
    const account = accountOf(context);
    const found = findPeople([...accountsOf(world).values()], context.req.query("q") ?? "");
    const others = found.filter(({ id }) => id !== account.id);
    return context.json({ items: others.map((other) => personRecord(world, account, other)) });
  });

  routes.get("/friends/users/:id", (context) => {
    const found = person(context.req.param("id"));
    return context.json({ ...personRecord(world, accountOf(context), found), bio: found.bio });
  });

  routes.get("/friends/settings", (context) => context.json({}));

  routes.get("/friends/requests", (context) => {
    const account = accountOf(context);
    const open = friendshipsOf(world, account).filter(({ accepted_at }) => !accepted_at);
    const incoming = open.filter(({ to }) => to === account.id);
    return context.json({
      incoming: othersIn(account, incoming),
      outgoing: othersIn(
        account,
        open.filter(({ from }) => from === account.id),
      ),
      incoming_count: incoming.length,
    });
  });

  routes.post("/friends/requests", async (context) => {
    const account = accountOf(context);
    const { user_id, note } = await bodyOf(context);
    const { id: to } = person(textOf(user_id));
    // Has to be checked by itself: nobody has a friendship with themselves, so the relation would
    // be "none" and the request would go through.
    if (to === account.id) refuse(400, "That's you.");
    const relation = relationOf(friendshipWith(world, account, to), account);
    if (relation !== "none") refuse(409, ALREADY[relation]);
    const friendship = askForFriendship(world, account.id, to, textOf(note));
    // If the request is withdrawn within the 8 seconds, accept dates an entry that is no longer
    // stored, which changes nothing.
    if (actsByItself(world, to)) world.clock.after(8 * SECOND, () => accept(world, friendship));
    return context.body(null, 204);
  });

  // Finds a request that the account may answer. An unknown id, a request it sent itself and one
  // already accepted all end in the same 404.
  const received = (context: RequestContext): Friendship => {
    const account = accountOf(context);
    const friendship = friendshipsOf(world, account).find(
      ({ id }) => id === context.req.param("id"),
    );
    const isOpen = relationOf(friendship, account) === "incoming";
    return friendship && isOpen ? friendship : refuse(404, "This request is no longer open.");
  };

  routes.post("/friends/requests/:id/accept", (context) => {
    accept(world, received(context));
    return context.body(null, 204);
  });

  routes.post("/friends/requests/:id/decline", (context) => {
    // Removing the entry brings the relation back to "none", so the same person may ask again.
    endFriendship(world, received(context));
    return context.body(null, 204);
  });

  routes.delete("/friends/:id", (context) => {
    // Finds open requests too, so an account can also take back its own request this way.
    const friendship = friendshipWith(world, accountOf(context), context.req.param("id"));
    if (!friendship) return refuse(404, "You are not friends.");
    endFriendship(world, friendship);
    return context.body(null, 204);
  });

  return routes;
}

/**
 * Writes to the stored object itself, so both sides are friends from then on and what hangs on the
 * friendship sees it at once.
 */
function accept(world: World, friendship: Friendship): void {
  friendship.accepted_at = world.clock.isoNow();
}

function personRecord(world: World, account: Account, { id, display_name, username }: Account) {
  const friendship = friendshipWith(world, account, id);
  // Seen from the asking account: the same open request reads "requested" for one side and
  // "incoming" for the other. Without a friendship the id and note below are undefined and drop
  // out of the JSON.
  const relation = relationOf(friendship, account);
  const person = { user_id: id, display_name, username, relation };
  // Once it is accepted, a request and its note are done with.
  return relation === "friends"
    ? person
    : { ...person, friendship_id: friendship?.id, note: friendship?.note };
}

/** By a piece of their name or handle, with or without its "@"; who came last stands first. */
function findPeople(people: Account[], text: string): Account[] {
  // Trimmed first, so that an "@" after leading blanks is still at the start; only one is removed.
  const words = plainWords(text.trim().replace(/^@/, ""));
  // Every name includes the empty text, so without this a blank search would list everybody.
  if (!words) return [];
  const isMeant = ({ display_name, username }: Account) =>
    [display_name, username].some((name) => plainWords(name).includes(words));
  // The filter has made a new array, so reversing it leaves the caller's order alone.
  return people.filter(isMeant).reverse();
}
