/*
 * Keeps a record of settings with a version for each account, to be read whole or patched. Each
 * patch raises the version, so a client can ask for that number alone and fetch the settings when
 * it has changed.
 */
import { accountStateOf } from "./accounts";
import { accountOf, bodyOf, createRoutes, type Fields, type Routes } from "./http";
import type { World } from "./world";

const userConfigOf = accountStateOf((): { version: number; data: Fields } => ({
  version: 1,
  data: {
    appearance: "night",
    theme: "ink",
    haptic_enabled: false,
    sound_enabled: false,
    popup_enabled: false,
    suggest_enabled: true,
    suggest_scan_limit: 5,
    suggest_place: "",
    chat_capture_enabled: false,
    accessibility_button_enabled: false,
    writer_inference: "api",
  },
}));

export function userConfigRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/me/config", (context) => context.json(userConfigOf(world, accountOf(context))));

  routes.get("/me/config/version", (context) =>
    context.json({ version: userConfigOf(world, accountOf(context)).version }),
  );

  routes.patch("/me/config", async (context) => {
    const config = userConfigOf(world, accountOf(context));
    // Only names that the settings already have are kept; hasOwn also leaves out inherited ones
    // such as "toString".
    const known = Object.entries(await bodyOf(context)).filter(([name]) =>
      Object.hasOwn(config.data, name),
    );
    config.data = { ...config.data, ...Object.fromEntries(known) };
    // Counts patches, not differences: one that changes no value still takes 1 to 2.
    config.version += 1;
    return context.json(config);
  });

  return routes;
}
