import type { MiddlewareHandler } from "hono";
import { type Account, accountAt, accountsOf } from "./accounts";
import { bearerOf, createRoutes, type Env, type Routes } from "./http";
import { addressOfIdToken } from "./identity";
import { refusesKey } from "./manners";
import { refuse } from "./refuse";
import { stateOf, type World } from "./world";

/** Whose key it is, and since when. A key ends with its account. */
const deviceKeysOf = stateOf(() => new Map<string, { accountId: string; issuedAt: number }>());

export function issueDeviceKey(world: World, account: Account): string {
  const key = `kiru-device-${crypto.randomUUID()}`;
  deviceKeysOf(world).set(key, { accountId: account.id, issuedAt: world.clock.now() });
  return key;
}

/** A copy of the world may be older than the key of who asks. */
export function letIn(copy: World, key: string, account: Account): void {
  deviceKeysOf(copy).set(key, { accountId: account.id, issuedAt: 0 });
}

export function requireDeviceKey(world: World): MiddlewareHandler<Env> {
  return async (context, next) => {
    const key = deviceKeysOf(world).get(bearerOf(context));
    const account = key && accountsOf(world).get(key.accountId);
    if (!account || refusesKey(world, context.req.method, key.issuedAt))
      return refuse(401, "This device is signed out. Please sign in again.");
    context.set("account", account);
    await next();
  };
}

/** Signing a device in and out. Both look at the bearer themselves. */
export function deviceKeyRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.post("/auth/firebase", (context) => {
    const account = accountAt(world, addressOfIdToken(world, bearerOf(context)));
    return context.json({ device_key: issueDeviceKey(world, account) });
  });

  routes.post("/auth/revoke", requireDeviceKey(world), (context) => {
    deviceKeysOf(world).delete(bearerOf(context));
    return context.body(null, 204);
  });

  return routes;
}
