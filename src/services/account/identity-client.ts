import { ApiError } from "../http/api-error";
import { FIREBASE_AUTH_DOMAIN, FIREBASE_WEB_API_KEY, IDENTITY_ORIGIN } from "../http/api-servers";
import { fetchWithTimeoutRetry } from "../http/fetch-with-timeout";
import { fieldsOf, textOf } from "../http/json-record";

// Who somebody is, the identity service knows; its ID token is exchanged for a device key.

const WRONG_PASSWORD = "That email or password is wrong. Check both and try again.";

/** What the service's codes mean for the user; with any other one, the screen says what didn't work. */
const SENTENCES = new Map([
  ["INVALID_LOGIN_CREDENTIALS", WRONG_PASSWORD],
  // Projects that tell strangers who has an account answer with these two.
  ["EMAIL_NOT_FOUND", WRONG_PASSWORD],
  ["INVALID_PASSWORD", WRONG_PASSWORD],
  ["INVALID_EMAIL", "That email address looks invalid. Check it and try again."],
  ["USER_DISABLED", "This account is disabled. Sign in with another one."],
  ["TOO_MANY_ATTEMPTS_TRY_LATER", "Too many attempts. Wait a bit, then try again."],
  ["EMAIL_EXISTS", "That email has an account already. Sign in with it."],
  ["WEAK_PASSWORD", "That password is too short. Use at least 6 characters."],
  ["INVALID_IDP_RESPONSE", "Google did not confirm that account. Choose it again."],
]);

interface Identity {
  idToken: string;
  /** "" when the service knows none. */
  email: string;
}

/** Signs in or up with an e-mail address; gives the ID token. */
export async function firebasePasswordAuth(
  email: string,
  password: string,
  mode: "signIn" | "signUp",
): Promise<string> {
  const { idToken } = await signIn(
    mode === "signUp" ? "signUp" : "signInWithPassword",
    { email, password, returnSecureToken: true },
    "Firebase auth failed",
  );
  return idToken;
}

/** Who has that Google account. */
export const exchangeGoogleIdToken = (googleIdToken: string): Promise<Identity> =>
  signIn(
    "signInWithIdp",
    {
      postBody: `id_token=${encodeURIComponent(googleIdToken)}&providerId=google.com`,
      requestUri: `https://${FIREBASE_AUTH_DOMAIN}`,
      returnIdpCredential: true,
      returnSecureToken: true,
    },
    "Google sign-in failed",
  );

/** How the service calls a user who is gone, by a token that it has just given out for them. */
const GONE = ["USER_NOT_FOUND", "INVALID_ID_TOKEN"];

/**
 * Removes the user from the identity service; what the app's own server keeps stays. An answer may have
 * been lost before: then there is nobody to remove any more.
 */
export async function deleteFirebaseAuthUser(idToken: string): Promise<void> {
  const reply = await post("delete", { idToken });
  if (reply.ok) return;
  const answer: unknown = await reply.json().catch(() => null);
  if (!GONE.includes(codeOf(answer))) throw refusal(reply, answer, "Firebase delete failed");
}

async function signIn(method: string, body: object, fallback: string): Promise<Identity> {
  const reply = await post(method, body);
  const answer: unknown = await reply.json().catch(() => null);
  const { idToken, email } = fieldsOf(answer);
  if (reply.ok && typeof idToken === "string" && idToken) return { idToken, email: textOf(email) };
  throw refusal(reply, answer, fallback);
}

const post = (method: string, body: object) =>
  fetchWithTimeoutRetry(`${IDENTITY_ORIGIN}/v1/accounts:${method}?key=${FIREBASE_WEB_API_KEY}`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
  });

const saidBy = (answer: unknown) => textOf(fieldsOf(fieldsOf(answer).error).message);

/** Some codes are followed by an explanation for programmers. */
const codeOf = (answer: unknown) => saidBy(answer).split(" ")[0] ?? "";

function refusal({ status }: Response, answer: unknown, fallback: string): ApiError {
  const said = saidBy(answer);
  return new ApiError(status, said || fallback, SENTENCES.get(codeOf(answer)) ?? said);
}
