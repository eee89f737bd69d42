import { refreshAppConfig } from "../services/configuration/app-config-refresh";
import { fetchAppConfigVersion } from "../services/configuration/config-client";
import { DEFAULT_API_BASE_URL } from "../services/http/api-servers";
import { untilReached } from "../services/server-data/until-reached";
import type { Shell } from "./shell";

/** Asks whether the app's configuration has changed, which can keep everybody out, or let them in again. */
export async function renewAppConfig({ config, appConfig }: Shell): Promise<void> {
  const { api_base_url } = config.get();
  const { envelope, updated } = await refreshAppConfig(api_base_url || DEFAULT_API_BASE_URL);
  // Another server may be asked by now.
  if (updated && config.get().api_base_url === api_base_url) appConfig.set(envelope);
}

/** Asks the server the least that there is until it answers: whoever waits for a network hears of that. */
export async function findServer({ config }: Shell): Promise<void> {
  const { api_base_url } = config.get();
  const ask = () => fetchAppConfigVersion(api_base_url || DEFAULT_API_BASE_URL);
  await untilReached(ask, () => config.get().api_base_url === api_base_url).catch(() => {});
}
