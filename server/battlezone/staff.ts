import { createMiddleware } from "hono/factory";
import { bearerOf, bodyOf, createRoutes, type Env, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { verifyLift, waitingRequests } from "./roster";

/** Another one on every server: `Controls.staffKey` tells it. */
export const staffKeyOf = stateOf(() => `kiru-staff-${crypto.randomUUID()}`);

/** Where the staff looks at what fighters say they can do. No device key opens it. */
export function staffRoutes(world: World): Routes {
  const routes = createRoutes();
  const requests = "/ops/battlezone/fighters/requests/";

  routes.use(
    "/ops/*",
    createMiddleware<Env>(async (context, next) => {
      if (bearerOf(context) !== staffKeyOf(world)) refuse(403, "This is for the staff.");
      await next();
    }),
  );

  routes.get(requests, (context) => context.json(waitingRequests(world)));

  routes.post(`${requests}:id/verify/`, async (context) => {
    const fightType = textOf((await bodyOf(context)).fight_type);
    return context.json(verifyLift(world, context.req.param("id"), fightType));
  });

  return routes;
}
