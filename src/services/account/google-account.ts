import {
  forgetGoogleAccount,
  GOOGLE_CODES,
  pickGoogleAccount,
  revokeGoogleAccess,
} from "../../platform/sign-in/google-sign-in";
import { FIREBASE_GOOGLE_IOS_CLIENT_ID, FIREBASE_GOOGLE_WEB_CLIENT_ID } from "../http/api-servers";
import { fieldsOf } from "../http/json-record";
import { errorCode } from "./google-sign-in-error";
import { deleteFirebaseAuthUser, exchangeGoogleIdToken } from "./identity-client";

const CLIENT_IDS = {
  webClientId: FIREBASE_GOOGLE_WEB_CLIENT_ID,
  iosClientId: FIREBASE_GOOGLE_IOS_CLIENT_ID,
};

/** The identity service's token for the account that the user picks; undefined when they don't. */
export const signInWithGoogle = async (): Promise<string | undefined> =>
  (await identityFromGoogle())?.idToken;

export async function signOutGoogle(): Promise<void> {
  await forgetGoogleAccount(CLIENT_IDS).catch(() => {});
}

/**
 * Has the user pick the account once more; gives the identity service's token for it. Phones hold several accounts:
 * one with another address than `ownEmail`, if that is known, is refused.
 */
export async function proveByGoogle(ownEmail?: string): Promise<string> {
  const picked = await identityFromGoogle();
  if (!picked) throw new Error("Google sign-in was cancelled.");
  if (ownEmail && picked.email && !isSameEmail(ownEmail, picked.email)) {
    throw new Error("That is another Google account.");
  }
  return picked.idToken;
}

/** Removes who was just picked from the identity service, and then what they had allowed the app. */
export async function deleteGoogleFirebaseAccount(idToken: string): Promise<void> {
  await deleteFirebaseAuthUser(idToken);
  await revokeGoogleAccess().catch(() => {});
  await signOutGoogle();
}

export const isSameEmail = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

/** Undefined when the user picks no account. */
async function identityFromGoogle() {
  try {
    const googleIdToken = googleIdTokenFromResult(await pickGoogleAccount(CLIENT_IDS));
    return googleIdToken ? await exchangeGoogleIdToken(googleIdToken) : undefined;
  } catch (error) {
    const code = errorCode(error);
    if (code === GOOGLE_CODES.cancelled || code === "SIGN_IN_CANCELLED") return undefined;
    throw error;
  }
}

/** Google's token lies in different places, depending on the sign-in's version. */
export function googleIdTokenFromResult(result: unknown): string | undefined {
  const { type, data, idToken, user } = fieldsOf(result);
  if (type === "cancelled" || type === "noSavedCredentialFound") return undefined;
  const tokens = [fieldsOf(data).idToken, idToken, fieldsOf(user).idToken];
  return tokens.find((token): token is string => typeof token === "string" && token !== "");
}
