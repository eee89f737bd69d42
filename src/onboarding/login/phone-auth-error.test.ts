import { phoneAuthErrorMessage } from "./phone-auth-error";

const failure = (code: string, message = "") => Object.assign(new Error(message), { code });

test.each([
  [failure("auth/invalid-phone-number"), /^That phone number looks invalid\./],
  [new Error("An INVALID\nphone"), /^That phone number looks invalid\./],
  [failure("auth/too-many-requests"), /^Too many attempts\./],
  [
    failure("auth/invalid-verification-code", "The code for the phone auth credential is invalid"),
    /^That code is wrong or expired\./,
  ],
  [
    failure(
      "auth/invalid-verification-code",
      "[auth/invalid-…] The code used for the phone is bad",
    ),
    /^That code is wrong or expired\./,
  ],
  [failure("auth/session-expired"), /^Code expired\./],
  [failure("auth/missing-client-identifier"), /^Phone verification could not start/],
  [new Error("reCAPTCHA failed"), /^Phone verification could not start/],
  [failure("auth/operation-not-allowed"), /^Phone sign-in is not enabled/],
  [failure("auth/network-request-failed", "A network error"), /^Network issue/],
  [failure("auth/else", "Too many requests today"), /^Too many attempts\./],
  [new Error("Enter a valid phone number"), /^Enter a valid phone number$/],
  [new Error(""), /^Phone sign-in failed$/],
  ["plain words", /^plain words$/],
])("a failure with %p is told as %p", (error, message) => {
  expect(phoneAuthErrorMessage(error)).toMatch(message);
});
