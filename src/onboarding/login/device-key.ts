import { createSlot, useSlot } from "../../platform/slot";
import { exchangeFirebaseToken } from "../../services/account/account-client";
import { leaveKey, takeKey } from "../../services/account/left-keys";
import { storeSession, whoIsIn } from "../../services/account/signed-in";
import { ApiError, isUnreachableError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import {
  formatUnreachableApiError,
  resolveLoginApiBaseUrl,
  withApiBaseFallback,
} from "./api-base-url";
import { attempt, SIGN_IN_FAILED, signInFailure } from "./attempt";
import type { Login } from "./login";

/** Has the app's server sign this device in for the identity service's token, and keeps its key. */
export async function finishFirebase(login: Login, idToken: string): Promise<void> {
  const { showDevExtras, state } = login;
  const { baseUrl } = state.get();
  const start = baseUrl.trim() || resolveLoginApiBaseUrl();
  const exchange = (url: string) => exchangeFirebaseToken(url, idToken);
  const session = await takeKey(async () => {
    const { url, result } = await withApiBaseFallback(start, exchange);
    state.change({ baseUrl: url });
    if (!result.device_key) throw new Error(SIGN_IN_FAILED);
    return { apiBaseUrl: url, deviceKey: result.device_key };
  }).catch((error: unknown) => {
    if (showDevExtras && isUnreachableError(error)) {
      throw new Error(formatUnreachableApiError(start, error));
    }
    throw error instanceof ApiError && !error.words ? new Error(SIGN_IN_FAILED) : error;
  });
  await (login.state.get().isOpen ? enter(login, session) : leaveForNextPage(session));
}

/** A sign-in whose answer came when its page had gone. */
const unfinished = createSlot<Session>();

async function enter({ onLoggedIn }: Login, session: Session): Promise<void> {
  await storeSession(session);
  const other = unfinished.take();
  if (other) revokeUnused(other, session);
  // Getting ready takes a while on a slow network: until then nobody should sign in once more.
  await onLoggedIn(session);
}

async function leaveForNextPage(session: Session): Promise<void> {
  const inside = await whoIsIn();
  if (inside.deviceKey) revokeUnused(session, inside);
  else unfinished.put(session);
}

/** The server may give this phone one key for both. */
function revokeUnused(session: Session, inside: Session): void {
  if (session.deviceKey !== inside.deviceKey) void leaveKey(session);
}

/** Finishes what an earlier page has left, unless the user signs in anew. */
export const useUnfinishedSignIn = (login: Login): void =>
  useSlot(
    unfinished,
    (session) => login.state.get().busyKey === null && session,
    // The page's first button tells of it, whichever one was pressed.
    (session) => void attempt(login, "google", signInFailure, () => enter(login, session)),
  );
