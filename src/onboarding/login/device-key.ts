import { exchangeFirebaseToken, revokeDeviceKey } from "../../services/account/account-client";
import { storeSession } from "../../services/account/signed-in";
import { ApiError, isUnreachableError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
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
  const session = { apiBaseUrl: url, deviceKey: result.device_key };
  // Somebody else may be in by now, through another page.
  if (login.state.get().isOpen) await persist(login, session);
  else void revokeDeviceKey(session).catch(() => {});
}

async function persist({ onLoggedIn }: Login, session: Session): Promise<void> {
  await storeSession(session);
  // Getting ready takes a while on a slow network: until then nobody should sign in once more.
  await onLoggedIn(session);
}
