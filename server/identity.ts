/*
 * Answers sign-in requests and keeps, for each world, which address an ID token belongs to.
 * Password, Google and phone sign-ins each check their own proof and then share `signIn`, which
 * notes a fresh token for the address. `addressOfIdToken` later turns that token back into the
 * address. Deleting an account takes away its password and its tokens, so a token is good only for
 * as long as it stands in `signedIn`.
 */
import { HTTPException } from "hono/http-exception";
import { DEMO_ACCOUNTS, GOOGLE_ACCOUNTS } from "./accounts.seeds";
import { bodyOf, createRoutes, type Routes, textOf } from "./http";
import { refuse } from "./refuse";
import { stateOf, type World } from "./world";

const GOOGLE_ADDRESSES = new Set<string>(GOOGLE_ACCOUNTS.map(({ email }) => email));

const identityOf = stateOf(() => ({
  passwords: new Map<string, string>(DEMO_ACCOUNTS.map(({ email, password }) => [email, password])),
  /** E-mail addresses and phone numbers by the ID tokens that were handed out for them. */
  signedIn: new Map<string, string>(),
  /** By the session that waits for the code. */
  sentCodes: new Map<string, { phone: string; code: string }>(),
}));

/** Whose token it is. */
export function addressOfIdToken(world: World, idToken: string): string {
  return (
    identityOf(world).signedIn.get(idToken) ?? refuse(401, "Your sign-in has expired. Try again.")
  );
}

/** Stands in for the identity service, which speaks of errors in codes of its own. */
export function identityRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.onError((error, context) => {
    if (!(error instanceof HTTPException)) throw error;
    return context.json({ error: { code: error.status, message: error.message } }, error.status);
  });

  // The address is an e-mail or a phone number, told apart by the @. For a phone number `false` is
  // spread, which adds nothing, so the answer has no `email`.
  const signIn = (address: string) => {
    const idToken = crypto.randomUUID();
    identityOf(world).signedIn.set(idToken, address);
    return { idToken, ...(address.includes("@") && { email: address }) };
  };

  routes.post("/accounts:signInWithPassword", async (context) => {
    const { email, password } = readCredentials(await bodyOf(context));
    // An unknown e-mail gives undefined here, and `readCredentials` lets no empty password
    // through, so it is refused with the same message as a wrong password.
    if (identityOf(world).passwords.get(email) !== password)
      refuse(400, "INVALID_LOGIN_CREDENTIALS");
    return context.json(signIn(email));
  });

  routes.post("/accounts:signUp", async (context) => {
    const { email, password } = readCredentials(await bodyOf(context));
    const { passwords } = identityOf(world);
    if (passwords.has(email)) refuse(400, "EMAIL_EXISTS");
    passwords.set(email, password);
    return context.json(signIn(email));
  });

  routes.post("/accounts:signInWithIdp", async (context) => {
    const form = new URLSearchParams(textOf((await bodyOf(context)).postBody));
    const email = form.get("id_token")?.match(/^google:(.+)$/)?.[1] ?? "";
    if (!GOOGLE_ADDRESSES.has(email)) refuse(400, "INVALID_IDP_RESPONSE");
    return context.json(signIn(email));
  });

  routes.post("/accounts:sendVerificationCode", async (context) => {
    const phone = textOf((await bodyOf(context)).phoneNumber);
    if (!/^\+\d{8,15}$/.test(phone)) refuse(400, "INVALID_PHONE_NUMBER");
    const sessionInfo = crypto.randomUUID();
    // Lies between 100000 and 999999, so the code has six digits and never a leading zero.
    const code = String(100_000 + Math.floor(Math.random() * 900_000));
    identityOf(world).sentCodes.set(sessionInfo, { phone, code });
    return context.json({ sessionInfo, sms: `${code} is your code for KIRU ZOLT.` });
  });

  routes.post("/accounts:signInWithPhoneNumber", async (context) => {
    const { sessionInfo, code } = await bodyOf(context);
    const { sentCodes } = identityOf(world);
    const sent = sentCodes.get(textOf(sessionInfo)) ?? refuse(400, "SESSION_EXPIRED");
    // A wrong code leaves the entry in place, so the same session can try again; only the right
    // one uses it up.
    if (sent.code !== code) refuse(400, "INVALID_CODE");
    sentCodes.delete(textOf(sessionInfo));
    return context.json(signIn(sent.phone));
  });

  routes.post("/accounts:delete", async (context) => {
    const { signedIn, passwords } = identityOf(world);
    const address = signedIn.get(textOf((await bodyOf(context)).idToken));
    if (address === undefined) return refuse(400, "INVALID_ID_TOKEN");
    passwords.delete(address);
    // One address can hold many tokens, one for each sign-in. A Map may lose entries while it is
    // being walked.
    for (const [token, owner] of signedIn) if (owner === address) signedIn.delete(token);
    return context.json({});
  });

  return routes;
}

function readCredentials(body: Record<string, unknown>) {
  const email = textOf(body.email).toLowerCase();
  const password = textOf(body.password);
  if (!/^\S+@\S+$/.test(email)) refuse(400, "INVALID_EMAIL");
  if (!password) refuse(400, "MISSING_PASSWORD");
  return { email, password };
}
