import { parseAppConfigEnvelope } from "./app-config-record";
import { request } from "./core-request";
import { parseLaunchConfig } from "./home-sections";
import { parseUserConfigEnvelope, type UserConfigData } from "./user-config-record";

export const fetchUserConfig = async (baseUrl: string, deviceKey: string) =>
  parseUserConfigEnvelope(await request(baseUrl, deviceKey, "GET", "/api/v1/me/config"));

export const patchUserConfig = async (
  baseUrl: string,
  deviceKey: string,
  patch: Partial<UserConfigData>,
) =>
  parseUserConfigEnvelope(await request(baseUrl, deviceKey, "PATCH", "/api/v1/me/config", patch));

export const fetchUserConfigVersion = (baseUrl: string, deviceKey: string) =>
  fetchVersion(baseUrl, deviceKey, "/api/v1/me/config/version");

export const fetchAppConfig = async (baseUrl: string) =>
  parseAppConfigEnvelope(await request(baseUrl, "", "GET", "/api/v1/app-config"));

export const fetchAppConfigVersion = (baseUrl: string) =>
  fetchVersion(baseUrl, "", "/api/v1/app-config/version");

export const fetchLaunchConfig = async (baseUrl: string, deviceKey: string) =>
  parseLaunchConfig(await request(baseUrl, deviceKey, "GET", "/api/v1/launch"));

/** A whole number from 1 up. */
async function fetchVersion(baseUrl: string, bearer: string, path: string): Promise<number> {
  const { version } = await request<{ version?: unknown }>(baseUrl, bearer, "GET", path);
  return typeof version === "number" ? Math.max(1, Math.floor(version)) : 1;
}
