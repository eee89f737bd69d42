import { isAppActive } from "../platform/app-life/app-state";
import { refreshAppConfig } from "../services/configuration/app-config-refresh";
import { fetchAppConfigVersion } from "../services/configuration/config-client";
import { mayComeRight } from "../services/http/api-error";
import type { Shell } from "./shell";

/** Asks whether the app's configuration has changed, which can keep everybody out, or let them in again. */
export async function renewAppConfig({ config, appConfig }: Shell): Promise<void> {
  const { api_base_url } = config.get();
  const { envelope, updated } = await refreshAppConfig(api_base_url);
  // Another server may be asked by now.
  if (updated && config.get().api_base_url === api_base_url) appConfig.set(envelope);
}

/** Asks the server the least that there is, and tells whether it answers. */
export async function isServerThere({ config }: Shell): Promise<boolean> {
  // Nobody waits for it: whoever returns has everything asked for anew.
  if (!isAppActive()) return true;
  const ask = fetchAppConfigVersion(config.get().api_base_url);
  return ask.then(
    () => true,
    (failure) => !mayComeRight(failure),
  );
}
