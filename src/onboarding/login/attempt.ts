import { isUnreachableError } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import { formatUnreachableApiError } from "./api-base-url";
import type { Attempt, Login } from "./login";

/** Runs an attempt unless another one runs; what goes wrong ends as the screen's error line. */
export async function attempt(
  login: Login,
  busyKey: Attempt,
  explain: (error: unknown) => string,
  run: () => Promise<void>,
): Promise<void> {
  if (login.state.get().busyKey) return;
  login.state.change({ busyKey, error: "" });
  const error = await run().then(() => "", explain);
  login.state.change({ busyKey: null, error });
}

export const SIGN_IN_FAILED = "Sign-in failed. Try again.";

export const signInFailure = (error: unknown): string => failureText(error, SIGN_IN_FAILED);

/** Names the server that can't be reached, for whoever chooses it; all else is explained in its own way. */
export const orUnreachable =
  (login: Login, explain: (error: unknown) => string) =>
  (error: unknown): string => {
    if (error instanceof Error && /can't reach /i.test(error.message)) return error.message;
    if (!login.showDevExtras || !isUnreachableError(error)) return explain(error);
    return formatUnreachableApiError(login.state.get().baseUrl, error);
  };
