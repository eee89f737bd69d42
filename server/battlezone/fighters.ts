import { type Account, accountsOf } from "../accounts";
import { accountOf, createRoutes, type Routes } from "../http";
import { nameOf } from "../people";
import type { World } from "../world";
import { FIGHTERS, FOLLOWS } from "./fighters.seeds";

export const follows = (account: Account, fighterId: string): boolean =>
  FOLLOWS[account.id]?.includes(fighterId) ?? false;

export function fighterRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/battlezone/fighters/", (context) => {
    const account = accountOf(context);
    return context.json(
      FIGHTERS.map(({ id, highKnees, ...fighter }) => ({
        ...fighter,
        user_id: id,
        name: nameOf(world, id),
        email: accountsOf(world).get(id)?.email ?? "",
        you_follow: follows(account, id),
        is_you: id === account.id,
        high_knees: highKnees,
      })),
    );
  });

  return routes;
}
