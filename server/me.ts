import { type Account, accountsOf } from "./accounts";
import { renameFighter } from "./battlezone/roster";
import { accountOf, bodyOf, createRoutes, type Routes, textOf } from "./http";
import { renamePersona } from "./persona";
import { refuse } from "./refuse";
import { usernameProblem } from "./username";
import type { World } from "./world";

export function meRoutes(world: World): Routes {
  const routes = createRoutes();
  const problemOf = (account: Account, username: string) =>
    usernameProblem([...accountsOf(world).values()], account, username);

  routes.get("/me", (context) => context.json(meRecord(accountOf(context))));

  routes.patch("/me", async (context) => {
    const account = accountOf(context);
    const changes = await bodyOf(context);
    if (changes.username !== undefined) {
      const username = textOf(changes.username).toLowerCase();
      const problem = problemOf(account, username);
      if (problem) refuse(400, problem);
      account.username = username;
    }
    const name = textOf(changes.display_name ?? account.display_name);
    if (name !== account.display_name) {
      account.display_name = name;
      renamePersona(world, account, name);
      renameFighter(world, account.id, name);
    }
    if (changes.bio !== undefined) account.bio = textOf(changes.bio);
    return context.json(meRecord(account));
  });

  routes.delete("/me", (context) => {
    accountsOf(world).delete(accountOf(context).id);
    return context.body(null, 204);
  });

  routes.get("/me/username-available", (context) => {
    const username = (context.req.query("username") ?? "").toLowerCase();
    const problem = problemOf(accountOf(context), username);
    return context.json({ available: !problem, message: problem || `@${username} is yours.` });
  });

  return routes;
}

function meRecord({ credits, ...user }: Account) {
  return { credits_remaining: credits, user };
}
