import { type Account, fetchMe, type Me, patchMe } from "../../services/account/account-client";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { keptAnswer, readNow, writeNow } from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";

const keyOf = (deviceKey: string) => [deviceKey, "account"] as const;

/** The account as the server knows it, asked for at each opening of a screen that shows it. */
export const useMe = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: keyOf(session.deviceKey),
    ask: () => fetchMe(session),
    failed: "Could not load your account",
  });

async function fetchWithAccount(session: Session) {
  const { user, ...me } = await fetchMe(session);
  // An answer, but not to this: what is read before a write needn't be told.
  if (!user) throw new ApiError(200, "");
  return { ...me, user };
}

/** Asks for the account behind the screens that show it, and shows it there. */
export const loadAccount = async (session: Session): Promise<Account> =>
  (await readNow(keyOf(session.deviceKey), () => fetchWithAccount(session))).user;

/** Saves the account, and shows it wherever it shows. */
export async function saveAccount(
  session: Session,
  fields: Parameters<typeof patchMe>[1],
): Promise<Account> {
  const key = keyOf(session.deviceKey);
  const { user } = await writeNow(key, async () => ({
    ...keptAnswer<Me>(key),
    ...(await patchMe(session, fields)),
  }));
  return user;
}
