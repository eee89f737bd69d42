import { useEffect, useState } from "react";
import { checkUsernameAvailable } from "../../services/account/account-client";
import type { Session } from "../../services/http/session";
import { cleanHandle, handleProblem } from "./handle";

/** Whoever types faster than this asks the server only at the end. */
const TYPING_MS = 320;

/**
 * Whether the user can have the typed handle, and the words for it. Until the server has answered,
 * what held before goes on to hold.
 */
export function useHandleCheck({ apiBaseUrl, deviceKey }: Session, typed: string) {
  const [check, setCheck] = useState({ available: true, message: "" });
  const handle = cleanHandle(typed);
  const isEmpty = typed.trim() === "";

  useEffect(() => {
    const problem = handleProblem(handle);
    if (problem) {
      setCheck({ available: false, message: isEmpty ? "" : problem });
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
  }, [apiBaseUrl, deviceKey, handle, isEmpty]);

  return check;
}
