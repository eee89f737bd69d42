import { type Account, accountStateOf, accountsOf } from "../accounts";
import { accountOf, createRoutes, type RequestContext, type Routes } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import type { World } from "../world";
import { FIGHTERS, FOLLOWS, type SeededFighter } from "./fighters.seeds";

const followedBy = accountStateOf((account) => new Set(FOLLOWS[account.id]));

export const follows = (world: World, account: Account, fighterId: string): boolean =>
  followedBy(world, account).has(fighterId);

export function fighterRoutes(world: World): Routes {
  const routes = createRoutes();

  const fighterAt = (context: RequestContext) => {
    const id = context.req.param("id");
    return FIGHTERS.find((fighter) => fighter.id === id) ?? refuse(404, "This fighter has left.");
  };

  routes.get("/battlezone/fighters/", (context) =>
    context.json(FIGHTERS.map((fighter) => fighterRecord(world, accountOf(context), fighter))),
  );

  routes.post("/battlezone/fighters/:id/follow/", (context) => {
    const account = accountOf(context);
    const fighter = fighterAt(context);
    if (fighter.id === account.id) refuse(400, "You can't follow yourself.");
    followedBy(world, account).add(fighter.id);
    return context.json(fighterRecord(world, account, fighter));
  });

  routes.post("/battlezone/fighters/:id/unfollow/", (context) => {
    const account = accountOf(context);
    const fighter = fighterAt(context);
    followedBy(world, account).delete(fighter.id);
    return context.json(fighterRecord(world, account, fighter));
  });

  return routes;
}

function fighterRecord(
  world: World,
  account: Account,
  { id, highKnees, ...fighter }: SeededFighter,
) {
  return {
    ...fighter,
    user_id: id,
    name: nameOf(world, id),
    email: accountsOf(world).get(id)?.email ?? "",
    you_follow: follows(world, account, id),
    is_you: id === account.id,
    high_knees: highKnees,
  };
}
