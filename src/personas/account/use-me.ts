import { type Account, fetchMe, type Me } from "../../services/account/account-client";
import type { Session } from "../../services/http/session";
import { changes, markPersonaChanged } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";

const keyOf = (deviceKey: string) => [deviceKey, "account"] as const;

/** The account as the server knows it, asked for at each opening of a screen that shows it. */
export const useMe = (session: Session) =>
  useAnswer({
    queryKey: keyOf(session.deviceKey),
    ask: () => fetchMe(session),
    failed: "Could not load your account",
  });

/** Shows an account as the server has just saved it, wherever it shows. */
export function accountSaved(deviceKey: string, user: Account): void {
  changes.tell((answers) => {
    const queryKey = keyOf(deviceKey);
    // What was asked for before would bring back the old one; the credits in it are still wanted.
    void answers.cancelQueries({ queryKey });
    answers.setQueryData<Me>(queryKey, (me) => ({ ...me, user }));
    void answers.invalidateQueries({ queryKey });
  });
  // A new name is the persona's too.
  markPersonaChanged(deviceKey);
}
