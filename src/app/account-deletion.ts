import type { DeleteAccountRequest } from "../home/settings/delete-account-request";
import { showAlertWithWay } from "../platform/alert";
import { deleteAccount, fetchMe } from "../services/account/account-client";
import {
  deleteGoogleFirebaseAccount,
  isSameEmail,
  proveByGoogle,
} from "../services/account/google-account";
import { deleteFirebaseAuthUser, firebasePasswordAuth } from "../services/account/identity-client";
import { forgetSession } from "../services/account/signed-in";
import { ifTold } from "../services/answer-or-look";
import { forgetLeftShares } from "../services/finds/left-shares";
import { isRefusal, isRefusedKey } from "../services/http/api-error";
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
  // What is deleted can't be brought back: first it must be clear whose it is, and who asks for it.
  const removeIdentity = await proveIdentity(request, await readOwnEmail(session));
  await needKey(session.deviceKey, deleteOnServer(session));
  const failure = await removeIdentity().then(
    () => undefined,
    (error: unknown) => ({ error }),
  );
  leaveSession(shell, session);
  await forgetSession(session);
  await forgetLeftShares(session);
  // The account is deleted all the same, and the settings page that would have shown a failure is gone.
  if (failure) tellLeftIdentity(failure.error, removeIdentity);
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

/**
 * Fails unless the user can sign in as who the account belongs to. Gives what removes that sign-in, which can be
 * called again: an answer may have been lost.
 */
async function proveIdentity(
  request: DeleteAccountRequest,
  ownEmail?: string,
): Promise<() => Promise<void>> {
  if (request.provider === "google") {
    // Whoever has no address didn't come in with Google: any account that they could pick is another one.
    if (ownEmail === "") return async () => {};
    const idToken = await proveByGoogle(ownEmail);
    return () =>
      deleteGoogleFirebaseAccount(idToken).catch(async (failure: unknown) => {
        if (!isRefusal(failure)) throw failure;
        // A token is good for some minutes, and the server can have taken longer.
        await deleteGoogleFirebaseAccount(await proveByGoogle(ownEmail));
      });
  }
  const { email, password } = request;
  if (ownEmail && !isSameEmail(ownEmail, email)) {
    throw new Error("That is not the email of this account. Check it and try again.");
  }
  const signIn = () => firebasePasswordAuth(email, password, "signIn");
  await signIn();
  return async () => {
    const idToken = await signIn().catch((failure: unknown) => {
      // What has let them in before doesn't any more: they are gone.
      if (isRefusal(failure)) return "";
      throw failure;
    });
    if (idToken) await deleteFirebaseAuthUser(idToken);
  };
}

/** Says over the login that the sign-in is left, with a way to try again. */
function tellLeftIdentity(failure: unknown, remove: () => Promise<void>): void {
  const reason = failureText(failure, "something went wrong");
  const message = `your KIRU ZOLT data was removed, but sign-in cleanup failed: ${reason}`;
  const tryAgain = () => void remove().catch((error: unknown) => tellLeftIdentity(error, remove));
  showAlertWithWay("Delete account", message, "Try again", tryAgain);
}
