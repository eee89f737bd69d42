import { createRoutes, type Routes } from "../http";
import { roomRoutes } from "../rooms/routes";
import type { World } from "../world";
import { findRoutes } from "./finds";
import { shareRoutes } from "./share-routes";
import { shelfRoutes } from "./shelves";

/** Everything about finds, rooms among it. Fixed paths stand first: "/finds/:id" would take them. */
export function libraryRoutes(world: World): Routes {
  const routes = createRoutes();
  for (const part of [roomRoutes, shelfRoutes, shareRoutes, findRoutes]) {
    routes.route("/", part(world));
  }
  return routes;
}
