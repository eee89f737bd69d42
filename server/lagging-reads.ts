import type { MiddlewareHandler } from "hono";
import { accountsOf } from "./accounts";
import { letIn } from "./device-keys";
import { bearerOf, type Env, type Routes } from "./http";
import { mannersOf } from "./manners";
import { copyWorld, type World, type WorldCopy } from "./world";

/** Hands out what is good for the newest world alone. */
const ALWAYS_NEW = new Set(["/api/v1/assistant/gmail/start"]);

/**
 * Has reads answered from a copy of the world that is behind by as much as the server's manners say.
 * `routesOf` gives what answers for a copy.
 */
export function readsLag(world: World, routesOf: (world: World) => Routes): MiddlewareHandler<Env> {
  const routes = new WeakMap<World, Routes>();
  let writes = 0;

  const keepCopy = () => {
    dropOld(world);
    world.copies.push(copyWorld(world));
  };

  return async (context, next) => {
    if (mannersOf(world).lagMs === 0) return next();
    if (context.req.method !== "GET") {
      keepCopy();
      writes += 1;
      await next();
      writes -= 1;
      keepCopy();
      return;
    }

    // Whoever reads is also heard of, as in a private zone, and that is known at once.
    await next();
    dropOld(world);
    const isUpToDate = writes === 0 && world.copies.length === 1 && isOld(world, world.copies[0]);
    if (isUpToDate) world.copies = [];
    const account = context.get("account");
    if (!account || ALWAYS_NEW.has(context.req.path)) return;

    // An account that has just been made is there from its beginning.
    const copy = world.copies.find((entry) => accountsOf(entry.world).has(account.id))?.world;
    if (!copy) return;
    const answers = routes.get(copy) ?? routesOf(copy);
    routes.set(copy, answers);
    letIn(copy, bearerOf(context), account);
    context.res = await answers.fetch(context.req.raw);
  };
}

/** Whether reads can show what has been since then. */
const isOld = (world: World, copy?: WorldCopy): boolean =>
  copy !== undefined && copy.takenAt <= world.clock.now() - mannersOf(world).lagMs;

/** Leaves the copy that shows now, and those that will show next. */
function dropOld(world: World): void {
  const shown = world.copies.findLastIndex((copy) => isOld(world, copy));
  if (shown > 0) world.copies.splice(0, shown);
}
