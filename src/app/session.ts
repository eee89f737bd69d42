/** Signing in and out, and what the account still holds. */

import type { DeleteAccountRequest } from "../home/settings/delete-account-request";
import { showAlert } from "../platform/alert";
import { setSharedItem } from "../platform/keyboard-side/shared-storage";
import { deleteAccount, fetchMe, revokeDeviceKey } from "../services/account/account-client";
import { deleteGoogleFirebaseAccount, signOutGoogle } from "../services/account/google-account";
import { deleteFirebaseAuthUser, firebasePasswordAuth } from "../services/account/identity-client";
import { writeCachedUserConfigVersion } from "../services/configuration/user-config-refresh";
import { forgetDrafts } from "../services/drafts";
import { setRoomPushUserId } from "../services/finds/push-session";
import { FIREBASE_WEB_API_KEY } from "../services/http/api-servers";
import { endSession } from "../services/http/ended-sessions";
import type { Session } from "../services/http/session";
import { forgetKept } from "../services/kept";
import { forgetAnswers } from "../services/server-data/changes";
import { SHARED_KEYS } from "../services/shared-store/shared-keys";
import { overlayAfterSignIn, readSetup } from "./setup";
import { takePendingFinds } from "./shares/share-queue";
import { type Shell, sessionOf, storedSession } from "./shell";
import { initialShellState } from "./shell-state";
import { captureAppOpen, identifyAnalyticsUser } from "./telemetry/analytics";

/** Asks what credits are left, and who the user is. */
export async function refreshCredits(shell: Shell, session: Session): Promise<void> {
  if (!session.apiBaseUrl || !session.deviceKey) {
    shell.credits.set(null);
    setRoomPushUserId("");
    return;
  }
  const me = await fetchMe(session).catch(() => null);
  // An answer for somebody who has signed out meanwhile tells nothing of who is here now.
  if (!me || shell.config.get().auth_device_key !== session.deviceKey) return;
  shell.credits.set(me.credits_remaining ?? null);
  const { id = "", email = "" } = me.user ?? {};
  shell.accountEmail = email;
  setRoomPushUserId(id);
  if (!id) return;
  identifyAnalyticsUser(id);
  captureAppOpen();
}

/** Takes the user in; the login screen has stored the session already. */
export async function finishLogin(shell: Shell, session: Session): Promise<void> {
  const patch = {
    api_base_url: session.apiBaseUrl,
    auth_device_key: session.deviceKey,
    suggest_enabled: true,
    ...(await readSetup(session)).patch,
  };
  const overlay = await overlayAfterSignIn({ ...shell.config.get(), ...patch });
  // The place first: with the session, everything that has been waiting opens on top of it.
  shell.navigation.set(initialShellState(overlay));
  shell.config.change(patch);
  await refreshCredits(shell, session);
}

export async function signOut(shell: Shell): Promise<void> {
  const config = shell.config.get();
  await signOutGoogle();
  const session = sessionOf(config);
  if (session) await revokeDeviceKey(session).catch(() => {});
  await leaveSession(shell, storedSession(config));
}

/** Ends the session. What a slow server holds up may end when the next user is in. */
async function leaveSession(shell: Shell, session: Session): Promise<void> {
  if (shell.config.get().auth_device_key !== session.deviceKey) return;
  endSession(session);
  await forgetSession();
  forgetDrafts();
  forgetKept();
  forgetAnswers();
  shell.config.change(FORGOTTEN);
  shell.credits.set(null);
  shell.accountEmail = "";
  shell.navigation.set(initialShellState({ kind: "login" }));
  // What couldn't be saved must not reach the next user. With the session gone, nothing is put back.
  await takePendingFinds().catch(() => {});
}

/** What the next user of this phone must not find. The picks come back with their persona. */
export const FORGOTTEN = {
  [SHARED_KEYS.authDeviceKey]: "",
  [SHARED_KEYS.apiBaseUrl]: "",
  [SHARED_KEYS.translateLanguages]: "",
  [SHARED_KEYS.rewriteStyles]: "",
  [SHARED_KEYS.humanizeStyles]: "",
  [SHARED_KEYS.lastChatSnapshot]: "",
};

export async function forgetSession(): Promise<void> {
  for (const [key, text] of Object.entries(FORGOTTEN)) await setSharedItem(key, text);
  await setSharedItem(SHARED_KEYS.choicesJson, "");
  // The next user's settings may have the same number, and would count as known.
  await writeCachedUserConfigVersion(0);
}

/** Deletes what the server holds, then the account at the identity service. */
export async function deleteAccountAndSignOut(
  shell: Shell,
  request: DeleteAccountRequest,
): Promise<void> {
  const session = sessionOf(shell.config.get());
  if (!session) throw new Error("not signed in");
  const { accountEmail } = shell;
  await deleteAccount(session);
  try {
    await deleteIdentity(request, accountEmail);
  } catch (error) {
    await signOutGoogle();
    await leaveSession(shell, session);
    const reason = error instanceof Error ? error.message : String(error);
    const message = `your KIRU ZOLT data was removed, but sign-in cleanup failed: ${reason}`;
    // The settings page that would have shown the failure is gone.
    showAlert("Delete account", message);
    throw new Error(message);
  }
  await leaveSession(shell, session);
}

async function deleteIdentity(request: DeleteAccountRequest, ownEmail: string): Promise<void> {
  if (request.provider === "google") return deleteGoogleFirebaseAccount(ownEmail);
  const { email, password } = request;
  const idToken = await firebasePasswordAuth(FIREBASE_WEB_API_KEY, email, password, "signIn");
  await deleteFirebaseAuthUser(idToken);
  await signOutGoogle();
}
