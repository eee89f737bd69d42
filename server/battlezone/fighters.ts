/*
 * Serves the list of fighters, applications to become one, and following. The handlers check the
 * input and leave the state to the roster, which holds requests, fighters and follows. What goes
 * out about a fighter passes through `fighterRecord`, which adds how the asking account stands to
 * them.
 */
import type { Account } from "../accounts";
import { accountOf, bodyOf, createRoutes, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { isMember } from "./communities";
import type { SeededFighter } from "./fighters.seeds";
import { apply, fighterAt, fighterName, followedBy, follows, requestOf, rosterOf } from "./roster";

export function fighterRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/battlezone/fighters/requests/mine/", (context) => {
    const request = requestOf(world, accountOf(context).id);
    return context.json(request ?? refuse(404, "You haven't applied yet."));
  });

  routes.post("/battlezone/fighters/requests/", async (context) => {
    const body = await bodyOf(context);
    // Fields that are left out end up as "", and only the name is required. A location isn't read
    // from the form.
    const [name = "", email = "", occupation = "", description = ""] = [
      body.name,
      body.email,
      body.occupation,
      body.description,
    ].map((entry) => textOf(entry).trim());
    if (!name) refuse(400, "Tell us your name.");
    const form = { name, email, occupation, description };
    return context.json(apply(world, accountOf(context).id, form), 201);
  });

  routes.get("/battlezone/fighters/", (context) =>
    context.json(
      rosterOf(world).map((fighter) => fighterRecord(world, accountOf(context), fighter)),
    ),
  );

  // Both routes differ just in the method of the set that they call: `add` or `delete`. Pressing
  // twice does no harm, as a set ignores the second time.
  for (const step of ["follow", "unfollow"] as const) {
    routes.post(`/battlezone/fighters/:id/${step}/`, (context) => {
      const account = accountOf(context);
      const fighter = fighterAt(world, context);
      if (fighter.id === account.id) refuse(400, "You can't follow yourself.");
      followedBy(world, account)[step === "follow" ? "add" : "delete"](fighter.id);
      return context.json(fighterRecord(world, account, fighter));
    });
  }

  return routes;
}

/**
 * Takes `id` and `highKnees` out of the rest, so that they go out only as `user_id` and
 * `high_knees`; the other fields are passed on under their own names.
 */
function fighterRecord(
  world: World,
  account: Account,
  { id, highKnees, ...fighter }: SeededFighter,
) {
  return {
    ...fighter,
    user_id: id,
    name: fighterName(world, id),
    // Fighters gave it to the staff, not to everybody.
    email: "",
    you_follow: follows(world, account, id),
    you_joined: isMember(world, id, account.id),
    is_you: id === account.id,
    high_knees: highKnees,
  };
}
