import { createRoutes, type Routes } from "../http";
import type { World } from "../world";

/** The assistant's tasks: they are asked about, and answered. */
export function talkRoutes(_: World): Routes {
  return createRoutes();
}
