import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { parseJson } from "../../platform/parse-json";
import { type AppConfigEnvelope, parseAppConfigEnvelope } from "./app-config-record";
import { fetchAppConfig, fetchAppConfigVersion } from "./config-client";

/** The last configuration seen, for a start that waits for no server. */
export const readCachedAppConfig = async (): Promise<AppConfigEnvelope> =>
  parseAppConfigEnvelope(parseJson(await getSharedItem(SHARED_KEYS.appConfigJson).catch(() => "")));

export const readCachedAppConfigVersion = async () => (await readCachedAppConfig()).version;

export async function writeCachedAppConfig(config: AppConfigEnvelope): Promise<void> {
  await setSharedItem(SHARED_KEYS.appConfigJson, JSON.stringify(config));
  await setSharedItem(SHARED_KEYS.appConfigVersion, String(config.version));
}

/** The server's configuration, fetched only when its version is another one; else the last seen. */
export async function refreshAppConfig(
  baseUrl: string,
): Promise<{ envelope: AppConfigEnvelope; updated: boolean }> {
  const cached = await readCachedAppConfig();
  try {
    if ((await fetchAppConfigVersion(baseUrl)) !== cached.version) {
      const envelope = await fetchAppConfig(baseUrl);
      await writeCachedAppConfig(envelope);
      return { envelope, updated: true };
    }
  } catch {
    // The app goes on with what it knows until the next refresh.
  }
  return { envelope: cached, updated: false };
}
