/** Signing in and out, and what the account still holds. */

import { fetchMe } from "../services/account/account-client";
import { leaveKey } from "../services/account/left-keys";
import { forgetSession, keepAccountId, SIGNED_OUT } from "../services/account/signed-in";
import { createErrand, lastErrand } from "../services/errands";
import { hasNamelessShares, nameLeftShares } from "../services/finds/left-shares";
import { setRoomPushUserId } from "../services/finds/push-session";
import { endSession, hasEnded, needKey } from "../services/http/ended-sessions";
import type { Session } from "../services/http/session";
import { settleChoices } from "../services/shared-store/choices";
import { emptyParkedIntents } from "./parked-intents";
import { overlayAfterSignIn, readSetup } from "./setup";
import { beginWith, type Shell, storedSession } from "./shell";
import { captureAppOpen, identifyAnalyticsUser } from "./telemetry/analytics";

const identification = createErrand();

/** Asks who the user is; tells whether that is known now. */
export async function identify(session: Session): Promise<boolean> {
  const me = await identification(session, () => fetchMe(session)).catch(() => null);
  // An answer for somebody who has signed out meanwhile tells nothing of who is here now.
  if (!me?.user || hasEnded(session)) return false;
  const { id } = me.user;
  setRoomPushUserId(id);
  identifyAnalyticsUser(id);
  await keepAccountId(session, id).catch(() => {});
  return id !== "";
}

/** The same for whoever has just come in, which counts as an opening of the app. */
export async function welcome(session: Session): Promise<void> {
  if (await identify(session)) captureAppOpen();
}

/** Takes the user in; the login screen has stored the session already. */
export async function finishLogin(shell: Shell, session: Session): Promise<void> {
  const setup = await readSetup(session);
  if (hasEnded(session)) return;
  const patch = {
    // The keyboard may have read a chat for who was in before, just as they left.
    ...SIGNED_OUT,
    api_base_url: session.apiBaseUrl,
    auth_device_key: session.deviceKey,
    suggest_enabled: true,
    ...setup,
  };
  const overlay = await overlayAfterSignIn({ ...shell.config.get(), ...patch });
  // The place first: with the session, everything that has been waiting opens on top of it.
  beginWith(shell, overlay);
  shell.config.change(patch);
}

/** The user is out at once. What the server has to know is told meanwhile. */
export async function signOut(shell: Shell): Promise<void> {
  const session = storedSession(shell.config.get());
  leaveSession(shell, session);
  if (!session.apiBaseUrl || !session.deviceKey) return;
  void leaveKey(session);
  const forgotten = forgetSession(session);
  const told = [settleChoices(session), forgotten.then(() => nameShares(session))];
  void needKey(session.deviceKey, Promise.allSettled(told));
  await forgotten;
}

/** Shares that were set aside wait for an account, which the server may not have told so far. */
async function nameShares(session: Session): Promise<void> {
  if (!(await hasNamelessShares(session))) return;
  const { user } = await lastErrand(() => fetchMe(session));
  if (user) await nameLeftShares(session, user.id);
}

/** Ends the session for the whole app, and leads this shell to the login if it was in there. */
export function leaveSession(shell: Shell, session: Session, isPutOut = false): void {
  endSession(session);
  if (shell.config.get().auth_device_key !== session.deviceKey) return;
  shell.zoneRequests.take();
  shell.config.change(SIGNED_OUT);
  // What waited for the end of the setup was this user's.
  Object.assign(shell.parked, emptyParkedIntents());
  beginWith(shell, { kind: "login", isPutOut });
}
