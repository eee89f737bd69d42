import { request } from "../http/core-request";

export interface Account {
  id: string;
  email: string;
  phone: string;
  /** The unique handle. */
  username: string;
  display_name: string;
  bio: string;
}

export interface Me {
  credits_remaining: number;
  user: Account;
}

export interface DeviceKeyResponse {
  /** The bearer of every later call. */
  device_key: string;
}

export interface UsernameCheck {
  available: boolean;
  message?: string;
}

/** Whether the server is up. */
export async function health(baseUrl: string): Promise<boolean> {
  const answer = await request<{ ok?: unknown } | null>(baseUrl, "", "GET", "/health");
  return answer?.ok === true;
}

/** Signs this device in with the identity service's token. */
export const exchangeFirebaseToken = (
  baseUrl: string,
  idToken: string,
  deviceName = "Android IME",
) =>
  request<DeviceKeyResponse>(baseUrl, idToken, "POST", "/api/v1/auth/firebase", {
    device_name: deviceName,
  });

/** Signs this device out; others stay signed in. */
export const revokeDeviceKey = (baseUrl: string, deviceKey: string) =>
  request<unknown>(baseUrl, deviceKey, "POST", "/api/v1/auth/revoke");

export const fetchMe = (baseUrl: string, deviceKey: string) =>
  request<Me>(baseUrl, deviceKey, "GET", "/api/v1/me");

export const patchMe = (
  baseUrl: string,
  deviceKey: string,
  fields: Partial<Pick<Account, "username" | "display_name" | "bio">>,
) => request<Pick<Me, "user">>(baseUrl, deviceKey, "PATCH", "/api/v1/me", fields);

/** Removes the account with all that it has, on every device. */
export const deleteAccount = (baseUrl: string, deviceKey: string) =>
  request<unknown>(baseUrl, deviceKey, "DELETE", "/api/v1/me");

export const checkUsernameAvailable = async (
  baseUrl: string,
  deviceKey: string,
  username: string,
) =>
  request<UsernameCheck>(
    baseUrl,
    deviceKey,
    "GET",
    `/api/v1/me/username-available?username=${encodeURIComponent(username.trim())}`,
  );
