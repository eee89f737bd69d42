import { setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { exchangeFirebaseToken } from "../../services/account/account-client";
import { ApiError, isUnreachableError } from "../../services/http/api-error";
import { beginSession } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { SHARED_KEYS } from "../../services/shared-store/shared-keys";
import {
  formatUnreachableApiError,
  resolveLoginApiBaseUrl,
  withApiBaseFallback,
} from "./api-base-url";
import type { Login } from "./login";

/** The server answered, but with no key. */
const NO_KEY = "Sign-in failed. Try again.";

/** Has the app's server sign this device in for the identity service's token, and keeps its key. */
export async function finishFirebase(login: Login, idToken: string): Promise<void> {
  const { baseUrl } = login.state.get();
  const start = baseUrl.trim() || resolveLoginApiBaseUrl();
  const exchange = (url: string) => exchangeFirebaseToken(url, idToken);
  const { url, result } = await withApiBaseFallback(start, exchange).catch((error: unknown) => {
    if (isUnreachableError(error)) throw new Error(formatUnreachableApiError(start, error));
    throw error instanceof ApiError && !error.message ? new Error(NO_KEY) : error;
  });
  login.state.change({ baseUrl: url });

  if (!result.device_key) throw new Error(NO_KEY);
  await persist(login, { apiBaseUrl: url, deviceKey: result.device_key });
}

// The keyboard reads these too: once it may suggest, it knows the server and its key.
async function persist({ onLoggedIn }: Login, session: Session): Promise<void> {
  beginSession(session);
  await setSharedItem(SHARED_KEYS.apiBaseUrl, session.apiBaseUrl);
  await setSharedItem(SHARED_KEYS.authDeviceKey, session.deviceKey);
  await setSharedItem(SHARED_KEYS.suggestEnabled, "true");
  // Getting ready takes a while on a slow network: until then nobody should sign in once more.
  await onLoggedIn(session);
}
