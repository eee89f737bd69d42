import type { MiddlewareHandler } from "hono";
import { type Account, accountAt, accountsOf } from "./accounts";
import { bearerOf, createRoutes, type Env, type Routes } from "./http";
import { addressOfIdToken } from "./identity";
import { refuse } from "./refuse";
import { stateOf, type World } from "./world";

/** Account ids by device key. A key ends with its account. */
const deviceKeysOf = stateOf(() => new Map<string, string>());

export function issueDeviceKey(world: World, account: Account): string {
  const key = `kiru-device-${crypto.randomUUID()}`;
  deviceKeysOf(world).set(key, account.id);
  return key;
}

export function requireDeviceKey(world: World): MiddlewareHandler<Env> {
  return async (context, next) => {
    const accountId = deviceKeysOf(world).get(bearerOf(context)) ?? "";
    const account = accountsOf(world).get(accountId);
    if (!account) return refuse(401, "This device is signed out. Please sign in again.");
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
