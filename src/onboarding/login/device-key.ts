import { setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { exchangeFirebaseToken } from "../../services/account/account-client";
import {
  formatUnreachableApiError,
  resolveLoginApiBaseUrl,
  withApiBaseFallback,
} from "../../services/http/api-base-url";
import { isUnreachableError } from "../../services/http/api-error";
import { recordOf } from "../../services/http/json-record";
import { SHARED_KEYS } from "../../services/shared-store/shared-keys";
import { changeLogin, type Login } from "./login";

/** Has the app's server sign this device in for the identity service's token, and keeps its key. */
export async function finishFirebase(login: Login, idToken: string): Promise<void> {
  const { baseUrl } = login.state.get();
  const start = baseUrl.trim() || resolveLoginApiBaseUrl();
  const exchange = (url: string) => exchangeFirebaseToken(url, idToken);
  const { url, result } = await withApiBaseFallback(start, exchange).catch((error: unknown) => {
    if (!isUnreachableError(error)) throw error;
    throw new Error(formatUnreachableApiError(start, error));
  });
  changeLogin(login, { baseUrl: url });

  const { device_key: deviceKey } = recordOf(result);
  if (typeof deviceKey !== "string" || !deviceKey) throw new Error("Sign-in failed. Try again.");
  await persist(login, url, deviceKey);
}

// The keyboard reads these too: once it may suggest, it knows the server and its key.
async function persist({ onLoggedIn }: Login, baseUrl: string, deviceKey: string): Promise<void> {
  await setSharedItem(SHARED_KEYS.apiBaseUrl, baseUrl);
  await setSharedItem(SHARED_KEYS.authDeviceKey, deviceKey);
  await setSharedItem(SHARED_KEYS.suggestEnabled, "true");
  // Getting ready takes a while on a slow network: until then nobody should sign in once more.
  await onLoggedIn(baseUrl, deviceKey);
}
