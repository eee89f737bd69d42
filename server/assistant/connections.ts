import { createRoutes, type Routes } from "../http";
import type { World } from "../world";

/** What the user has connected: texts, the calendar, mail, a budget and a picture. */
export function connectionRoutes(_: World): Routes {
  return createRoutes();
}
