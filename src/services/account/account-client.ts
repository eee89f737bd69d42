import { ask } from "../http/ask";
import { encoded, path } from "../http/path";
import { count, flag, nothing, optional, recordReader, text, written } from "../http/record-reader";
import { anybodyAt, type Session } from "../http/session";

const readAccount = recordReader({
  id: written(),
  email: text,
  phone: text,
  /** The unique handle. */
  username: text,
  display_name: text,
  bio: text,
});
export type Account = ReturnType<typeof readAccount>;

const readMeFields = recordReader({
  credits_remaining: optional(count),
  user: optional(readAccount),
});
export type Me = ReturnType<typeof readMeFields>;

/** Either counts without the other. */
function readMe(sent: unknown): Me {
  const me = readMeFields(sent);
  if (me.credits_remaining === undefined && !me.user) throw new Error("No account");
  return me;
}

/** The key is the bearer of every later call. */
const readDeviceKey = recordReader({ device_key: text });

const readUsernameCheck = recordReader({
  /** Unless the server says that it isn't: it decides again when the account is saved. */
  available: (sent) => sent !== false,
  message: text,
});

/** Whether the server is up. */
export async function health(apiBaseUrl: string): Promise<boolean> {
  const { ok } = await ask(anybodyAt(apiBaseUrl), "GET", path`/health`, recordReader({ ok: flag }));
  return ok;
}

/** Signs this device in with the identity service's token, which stands in for a key this once. */
export const exchangeFirebaseToken = (apiBaseUrl: string, idToken: string) =>
  ask({ apiBaseUrl, deviceKey: idToken }, "POST", path`/api/v1/auth/firebase`, readDeviceKey, {
    body: { device_name: "Android IME" },
  });

/** Signs this device out; others stay signed in. */
export const revokeDeviceKey = (session: Session) =>
  ask(session, "POST", path`/api/v1/auth/revoke`, nothing);

export const fetchMe = (session: Session) => ask(session, "GET", path`/api/v1/me`, readMe);

export const patchMe = (
  session: Session,
  fields: Partial<Pick<Account, "username" | "display_name" | "bio">>,
) => ask(session, "PATCH", path`/api/v1/me`, recordReader({ user: readAccount }), { body: fields });

/** Removes the account with all that it has, on every device. */
export const deleteAccount = (session: Session) =>
  ask(session, "DELETE", path`/api/v1/me`, nothing);

export const checkUsernameAvailable = (session: Session, username: string) =>
  ask(
    session,
    "GET",
    path`/api/v1/me/username-available?username=${encoded(username.trim())}`,
    readUsernameCheck,
  );
