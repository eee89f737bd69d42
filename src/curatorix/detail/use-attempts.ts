import { useState } from "react";
import { failureText } from "../../services/http/failure-text";

export type Attempt = ReturnType<typeof useAttempts>["attempt"];

/** Does things on the server, and has one line for what failed last. */
export function useAttempts() {
  const [error, setError] = useState("");
  return {
    error,
    /** Tells whether it worked; `failed` is for a failure without words of its own. */
    async attempt(failed: string, job: () => Promise<unknown>): Promise<boolean> {
      setError("");
      try {
        await job();
        return true;
      } catch (failure) {
        setError(failureText(failure, failed));
        return false;
      }
    },
  };
}
