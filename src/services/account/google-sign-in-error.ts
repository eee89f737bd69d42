import { GOOGLE_CODES } from "../../platform/sign-in/google-sign-in";
import { FIREBASE_PROJECT_ID } from "../http/api-servers";
import { failureText } from "../http/failure-text";

/** The failure's code as text, "" when it has none. */
export const errorCode = (error: unknown): string =>
  String((error as { code?: unknown } | null | undefined)?.code ?? "");

/** What the login screen says when a sign-in with Google fails, at whatever step. */
export function googleSignInErrorMessage(error: unknown): string {
  const failure = error instanceof Error ? error : new Error(String(error));
  const { message } = failure;
  const code = errorCode(error);

  if (code === "DEVELOPER_ERROR" || /DEVELOPER_ERROR|ApiException: 10/.test(message)) {
    return `Google Sign-In is not registered for this build. Add this build’s signing SHA-1 in Firebase (${FIREBASE_PROJECT_ID} → Android com.kiru.type), wait a few minutes, then retry.`;
  }
  if (/timed out|identitytoolkit\.googleapis\.com/i.test(message)) {
    return "Phone could not reach Google/Firebase auth in time. Switch to Wi\u2011Fi or mobile data, disable VPN if any, then retry.";
  }
  if (code === GOOGLE_CODES.noPlayServices) {
    return "Google Play services is missing or out of date.";
  }
  return failureText(failure, "Google sign-in failed");
}
