import { useEffect, useState } from "react";
import { checkUsernameAvailable } from "../../services/account/account-client";
import type { Session } from "../../services/http/session";
import { handleProblem } from "./handle";

/** Whoever types faster than this asks the server only at the end. */
const TYPING_MS = 320;

interface Wish {
  /** Whether nothing is typed. */
  isEmpty: boolean;
  handle: string;
  /** The one that the account has; "" for none. */
  own: string;
}

/**
 * Whether the user can have a handle, and the words for it. Until the server has answered, what held before
 * goes on to hold.
 */
export function useHandleCheck({ apiBaseUrl, deviceKey }: Session, { isEmpty, handle, own }: Wish) {
  const [check, setCheck] = useState({ available: true, message: "" });
  const isOwn = !isEmpty && handle === own;

  useEffect(() => {
    const problem = handleProblem(handle);
    if (problem) {
      setCheck({ available: isOwn, message: isEmpty || isOwn ? "" : problem });
      return;
    }
    let isCurrent = true;
    const timer = setTimeout(async () => {
      // Without an answer the server decides when the profile is saved.
      const answer = await checkUsernameAvailable({ apiBaseUrl, deviceKey }, handle).catch(() => ({
        available: true,
        message: "",
      }));
      if (isCurrent) setCheck(answer);
    }, TYPING_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [apiBaseUrl, deviceKey, handle, isEmpty, isOwn]);

  return check;
}
