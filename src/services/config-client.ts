import { request } from "./core-request";

/** What the server says of a configuration, as it came: to be read with its parser. */
type RawConfig = unknown;

export const fetchUserConfig = (baseUrl: string, deviceKey: string) =>
  request<RawConfig>(baseUrl, deviceKey, "GET", "/api/v1/me/config");

export const patchUserConfig = (
  baseUrl: string,
  deviceKey: string,
  patch: Record<string, unknown>,
) => request<RawConfig>(baseUrl, deviceKey, "PATCH", "/api/v1/me/config", patch);

export const fetchUserConfigVersion = (baseUrl: string, deviceKey: string) =>
  fetchVersion(baseUrl, deviceKey, "/api/v1/me/config/version");

export const fetchAppConfig = (baseUrl: string) =>
  request<RawConfig>(baseUrl, "", "GET", "/api/v1/app-config");

export const fetchAppConfigVersion = (baseUrl: string) =>
  fetchVersion(baseUrl, "", "/api/v1/app-config/version");

export const fetchLaunchConfig = (baseUrl: string, deviceKey: string) =>
  request<RawConfig>(baseUrl, deviceKey, "GET", "/api/v1/launch");

/** A whole number from 1 up. */
async function fetchVersion(baseUrl: string, bearer: string, path: string): Promise<number> {
  const { version } = await request<{ version?: unknown }>(baseUrl, bearer, "GET", path);
  return typeof version === "number" ? Math.max(1, Math.floor(version)) : 1;
}
