/*
 * Keeps one configuration per world, with a version beside it. An app can ask for the version
 * alone and fetch the whole only when the number has changed; changeAppConfig raises it at each
 * call.
 */
import type { AppConfigData } from "./controls.types";
import { createRoutes, type Routes } from "./http";
import { stateOf, type World } from "./world";

const appConfigOf = stateOf((): { version: number; data: AppConfigData } => ({
  version: 1,
  data: {
    sections: ["voice", "also_write", "keyboard"],
    feature_flags: { rooms: true, finds: true, chat_capture: true, brand_tools: true, voice: true },
    maintenance: { enabled: false, message: "" },
    min_app_version: "",
    recommended_app_version: "",
  },
}));

/** Changes what is named and raises the version, so that every app fetches it again. */
export function changeAppConfig(world: World, changes: Partial<AppConfigData>): void {
  const config = appConfigOf(world);
  // Flags are merged one by one: turning off rooms leaves finds as it is. Other settings, such as
  // maintenance, are replaced whole.
  const feature_flags = { ...config.data.feature_flags, ...changes.feature_flags };
  // feature_flags comes last, or the partial flags in changes would replace the merged ones.
  config.data = { ...config.data, ...changes, feature_flags };
  config.version += 1;
}

export function appConfigRoutes(world: World): Routes {
  const routes = createRoutes();
  routes.get("/app-config", (context) => context.json(appConfigOf(world)));
  routes.get("/app-config/version", (context) =>
    context.json({ version: appConfigOf(world).version }),
  );
  routes.get("/launch", (context) => context.json({ sections: appConfigOf(world).data.sections }));
  return routes;
}
