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

export const signInFailure = (error: unknown): string => failureText(error, "sign-in failed");

/** Names the server when it can't be reached, and has other failures explained in their own way. */
export const orUnreachable =
  (login: Login, explain: (error: unknown) => string) =>
  (error: unknown): string => {
    if (error instanceof Error && /can't reach /i.test(error.message)) return error.message;
    if (!isUnreachableError(error)) return explain(error);
    return formatUnreachableApiError(login.state.get().baseUrl, error);
  };
