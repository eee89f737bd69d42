import { errorCode } from "../../services/account/google-sign-in-error";
import { failureText } from "../../services/http/failure-text";

interface PhoneFailure {
  code?: string;
  words: RegExp;
  sentence: string;
}

const FAILURES: PhoneFailure[] = [
  {
    code: "auth/invalid-phone-number",
    words: /invalid.*phone/is,
    sentence: "That phone number looks invalid. Check the country code and try again.",
  },
  {
    code: "auth/too-many-requests",
    words: /too many requests/i,
    sentence: "Too many attempts. Wait a bit, then try again.",
  },
  {
    code: "auth/invalid-verification-code",
    words: /invalid.*(code|verification)/is,
    sentence: "That code is wrong or expired. Request a new one.",
  },
  {
    code: "auth/session-expired",
    words: /session.*expired/is,
    sentence: "Code expired. Request a new one.",
  },
  {
    code: "auth/missing-client-identifier",
    words: /play integrity|recaptcha|app.*identifier/is,
    sentence:
      "Phone verification could not start on this device. Check Play Services / network, then retry.",
  },
  {
    code: "auth/operation-not-allowed",
    words: /operation is not allowed|sign-in provider is disabled|region enabled/i,
    sentence:
      "Phone sign-in is not enabled for this build yet. In Firebase Console → Authentication → Sign-in method, turn on Phone and allow SMS for this country.",
  },
  {
    words: /network|timed out|unreachable/i,
    sentence: "Network issue during phone verification. Switch network and retry.",
  },
];

/** What the login screen says when a sign-in by phone fails, at whatever step. */
export function phoneAuthErrorMessage(error: unknown): string {
  const failure = error instanceof Error ? error : new Error(String(error));
  const code = errorCode(error);
  // Codes come before words: Firebase's own words for a wrong code speak of an invalid phone.
  const known =
    FAILURES.find((one) => one.code === code) ??
    FAILURES.find(({ words }) => words.test(failure.message));
  return known?.sentence ?? failureText(failure, "Phone sign-in failed");
}
