import { failureText } from "../http/failure-text";
import { startServer } from "../testing";
import { exchangeFirebaseToken, fetchMe } from "./account-client";
import {
  deleteFirebaseAuthUser,
  exchangeGoogleIdToken,
  firebasePasswordAuth,
} from "./identity-client";

const { session, controls } = startServer();
const SIGN_IN = "/v1/accounts:signInWithPassword";
const ASHA = ["asha@kiru.example", "monsoon"] as const;

test.each([
  ["a password", () => firebasePasswordAuth(...ASHA, "signIn"), "asha@kiru.example"],
  ["a new password", () => firebasePasswordAuth("ana@b.example", "x", "signUp"), "ana@b.example"],
  [
    "Google",
    async () => (await exchangeGoogleIdToken("google:mina@kiru.example")).idToken,
    "mina@kiru.example",
  ],
])("%s leads to a device key", async (_, signIn, email) => {
  const { apiBaseUrl } = session;
  const { device_key: deviceKey } = await exchangeFirebaseToken(apiBaseUrl, await signIn());
  expect(await fetchMe({ apiBaseUrl, deviceKey })).toMatchObject({ user: { email } });
});

test.each([
  [400, { body: { error: { message: "EMAIL_EXISTS" } } }, "EMAIL_EXISTS"],
  [500, { body: {} }, "Firebase auth failed"],
  [502, { text: "<html>Bad Gateway</html>" }, "Firebase auth failed"],
  [200, { body: { idToken: "" } }, "Firebase auth failed"],
])("a sign-in answered with %i and %j fails", async (status, answer, message) => {
  controls.answerNext({ path: SIGN_IN, status, ...answer });
  await expect(firebasePasswordAuth(...ASHA, "signIn")).rejects.toMatchObject({ status, message });
});

test.each([
  ["INVALID_LOGIN_CREDENTIALS", /^That email or password is wrong\./],
  [
    "TOO_MANY_ATTEMPTS_TRY_LATER : Access to this account has been disabled.",
    /^Too many attempts\./,
  ],
  ["OPERATION_NOT_ALLOWED : The provider is not found.", /^sign-in failed$/],
  ["API key not valid. Please pass a valid API key.", /^API key not valid/],
])("the refusal %j reads %p", async (message, words) => {
  controls.answerNext({ path: SIGN_IN, status: 400, body: { error: { message } } });
  const refusal = await firebasePasswordAuth(...ASHA, "signIn").catch((error: unknown) => error);
  expect(refusal).toMatchObject({ message });
  expect(failureText(refusal, "sign-in failed")).toMatch(words);
});

test("Google's sign-in has words of its own when the service has none", async () => {
  controls.answerNext({ path: "/v1/accounts:signInWithIdp", body: {} });
  await expect(exchangeGoogleIdToken("google:x")).rejects.toThrow("Google sign-in failed");
});

test("a removed user can't sign in any more", async () => {
  await deleteFirebaseAuthUser(await firebasePasswordAuth(...ASHA, "signIn"));
  await expect(firebasePasswordAuth(...ASHA, "signIn")).rejects.toMatchObject({
    message: "INVALID_LOGIN_CREDENTIALS",
  });
});

test("a removal refused without a word is no success", async () => {
  controls.answerNext({ path: "/v1/accounts:delete", status: 400 });
  await expect(deleteFirebaseAuthUser("token")).rejects.toMatchObject({
    status: 400,
    message: "Firebase delete failed",
  });
});
