import { startServer } from "../testing";
import { exchangeFirebaseToken, fetchMe } from "./account-client";
import {
  deleteFirebaseAuthUser,
  exchangeGoogleIdToken,
  firebasePasswordAuth,
} from "./identity-client";

const { session, controls } = startServer();
const SIGN_IN = "/v1/accounts:signInWithPassword";
const ASHA = ["key", "asha@kiru.example", "monsoon"] as const;

test.each([
  ["a password", () => firebasePasswordAuth(...ASHA, "signIn"), "asha@kiru.example"],
  [
    "a new password",
    () => firebasePasswordAuth("key", "ana@b.example", "x", "signUp"),
    "ana@b.example",
  ],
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
