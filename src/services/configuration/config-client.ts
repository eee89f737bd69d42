import type { HttpMethod } from "../http/api-call";
import { request } from "../http/core-request";
import { recordOf } from "../http/json-record";
import { parseAppConfigEnvelope } from "./app-config-record";
import { parseLaunchConfig } from "./home-sections";
import { parseUserConfigEnvelope, type UserConfigData } from "./user-config-record";

export const fetchUserConfig = async (baseUrl: string, deviceKey: string) =>
  parseUserConfigEnvelope(await requestConfig(baseUrl, deviceKey, "GET", "/api/v1/me/config"));

export const patchUserConfig = async (
  baseUrl: string,
  deviceKey: string,
  patch: Partial<UserConfigData>,
) =>
  parseUserConfigEnvelope(
    await requestConfig(baseUrl, deviceKey, "PATCH", "/api/v1/me/config", patch),
  );

export const fetchUserConfigVersion = (baseUrl: string, deviceKey: string) =>
  fetchVersion(baseUrl, deviceKey, "/api/v1/me/config/version");

export const fetchAppConfig = async (baseUrl: string) =>
  parseAppConfigEnvelope(await requestConfig(baseUrl, "", "GET", "/api/v1/app-config"));

export const fetchAppConfigVersion = (baseUrl: string) =>
  fetchVersion(baseUrl, "", "/api/v1/app-config/version");

export const fetchLaunchConfig = async (baseUrl: string, deviceKey: string) =>
  parseLaunchConfig(await request(baseUrl, deviceKey, "GET", "/api/v1/launch"));

/** A whole number from 1 up. */
async function fetchVersion(baseUrl: string, bearer: string, path: string): Promise<number> {
  const { version } = recordOf(await requestConfig(baseUrl, bearer, "GET", path));
  return typeof version === "number" ? Math.max(1, Math.floor(version)) : 1;
}

/**
 * Fails when the answer is empty or no JSON, as a page that a proxy puts in the server's place: it
 * would read as the defaults, and these would replace what the user has set.
 */
async function requestConfig(
  baseUrl: string,
  bearer: string,
  method: HttpMethod,
  path: string,
  body?: unknown,
): Promise<unknown> {
  const answer = await request<unknown>(baseUrl, bearer, method, path, body);
  if (answer === null || "detail" in recordOf(answer)) {
    throw new Error("The server sent no configuration");
  }
  return answer;
}
