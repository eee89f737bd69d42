import { type Account, fetchMe, type Me } from "../../services/account/account-client";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { changeAnswer, showAnswer } from "../../services/server-data/changes";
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

/** Asks for the account behind the screens that show it, and shows it there. */
export async function loadAccount(session: Session): Promise<Account> {
  const me = await fetchMe(session);
  // An answer, but not to this: what is read before a write needn't be told.
  if (!me.user) throw new ApiError(200, "");
  showAnswer(keyOf(session.deviceKey), () => me);
  return me.user;
}

/** Shows an account as the server has just saved it, wherever it shows. */
export const accountSaved = (deviceKey: string, user: Account): void =>
  changeAnswer<Me>(keyOf(deviceKey), (me) => ({ ...me, user }));
