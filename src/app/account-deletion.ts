import type { DeleteAccountRequest } from "../home/settings/delete-account-request";
import { showAlert, showAlertWithWay } from "../platform/alert";
import { deleteAccount, fetchMe } from "../services/account/account-client";
import { deleteGoogleFirebaseAccount, isSameEmail } from "../services/account/google-account";
import { deleteFirebaseAuthUser, firebasePasswordAuth } from "../services/account/identity-client";
import { forgetSession } from "../services/account/signed-in";
import { ifTold } from "../services/answer-or-look";
import { forgetLeftShares } from "../services/finds/left-shares";
import { isRefusal, isRefusedKey } from "../services/http/api-error";
import { FIREBASE_WEB_API_KEY } from "../services/http/api-servers";
import { needKey } from "../services/http/ended-sessions";
import { failureText } from "../services/http/failure-text";
import type { Session } from "../services/http/session";
import { keptByAccount } from "../services/kept";
import { untilReached } from "../services/server-data/until-reached";
import { leaveSession } from "./session";
import { type Shell, sessionOf } from "./shell";

/** By the account: whoever leaves the settings and comes back meanwhile begins no other. */
const underWay = keptByAccount(() => ({ deletion: null as Promise<void> | null }));

/** Deletes what the server holds, then the account at the identity service. */
export async function deleteAccountAndSignOut(
  shell: Shell,
  request: DeleteAccountRequest,
): Promise<void> {
  const session = sessionOf(shell.config.get());
  if (!session) throw new Error("not signed in");
  const known = underWay(session);
  known.deletion ??= deleteAll(shell, session, request).finally(() => {
    known.deletion = null;
  });
  return known.deletion;
}

async function deleteAll(
  shell: Shell,
  session: Session,
  request: DeleteAccountRequest,
): Promise<void> {
  // What is deleted can't be brought back: first it must be clear whose it is.
  const ownEmail = await readOwnEmail(session);
  await needKey(session.deviceKey, deleteOnServer(session));
  const removeIdentity = identityRemoval(request, ownEmail);
  const failure = await removeIdentity().then(
    () => undefined,
    (error: unknown) => ({ error }),
  );
  leaveSession(shell, session);
  await forgetSession(session);
  await forgetLeftShares(session);
  // The settings page that would have shown the failure is gone.
  if (failure) throw new Error(tellLeftIdentity(request, failure.error, removeIdentity));
}

/** Gives the address of the account: "" when it has none, undefined when the server doesn't tell. */
async function readOwnEmail(session: Session): Promise<string | undefined> {
  const me = await ifTold(fetchMe(session)).catch(() => {
    throw new Error("Could not check which account is yours, so nothing was deleted. Try again.");
  });
  return me?.user?.email;
}

/**
 * Without an answer it waits until the server can be reached again: an account that is gone refuses its key,
 * and its sign-in is still to be removed.
 */
async function deleteOnServer(session: Session): Promise<void> {
  try {
    await deleteAccount(session);
  } catch (failure) {
    if (isRefusal(failure)) throw failure;
    const look = untilReached(
      () => fetchMe(session),
      () => true,
    );
    if (!(await look.then(() => false, isRefusedKey))) throw failure;
  }
}

/** Can be called again: an answer may have been lost. */
function identityRemoval(request: DeleteAccountRequest, ownEmail?: string): () => Promise<void> {
  if (request.provider === "google") {
    return async () => {
      // Whoever has no address didn't come in with Google: any account that they could pick is another one.
      if (ownEmail !== "") await deleteGoogleFirebaseAccount(ownEmail);
    };
  }
  const { email, password } = request;
  let wasIn = false;
  return async () => {
    if (ownEmail && !isSameEmail(ownEmail, email)) throw new Error("that is another email.");
    const signIn = firebasePasswordAuth(FIREBASE_WEB_API_KEY, email, password, "signIn");
    const idToken = await signIn.catch((failure: unknown) => {
      // What has let them in before doesn't any more: they are gone.
      if (wasIn && isRefusal(failure)) return "";
      throw failure;
    });
    wasIn = true;
    if (idToken) await deleteFirebaseAuthUser(idToken);
  };
}

/** Says over the login that the sign-in is left, with a way to try again where that can help. */
function tellLeftIdentity(
  request: DeleteAccountRequest,
  failure: unknown,
  remove: () => Promise<void>,
): string {
  const reason = failureText(failure, "something went wrong");
  const message = `your KIRU ZOLT data was removed, but sign-in cleanup failed: ${reason}`;
  const tryAgain = () =>
    void remove().catch((error: unknown) => tellLeftIdentity(request, error, remove));
  // A wrong password stays wrong, while another Google account can be picked.
  if (request.provider === "email" && isRefusal(failure)) showAlert("Delete account", message);
  else showAlertWithWay("Delete account", message, "Try again", tryAgain);
  return message;
}
