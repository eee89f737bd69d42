import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { startServer } from "../testing";
import {
  deleteGoogleFirebaseAccount,
  googleIdTokenFromResult,
  proveByGoogle,
  signInWithGoogle,
  signOutGoogle,
} from "./google-account";
import { googleSignInErrorMessage } from "./google-sign-in-error";

const { controls } = startServer();
const google = jest.mocked(GoogleSignin);

const pick = (email: string) =>
  google.signIn.mockResolvedValueOnce({
    type: "success",
    data: { idToken: `google:${email}` },
  } as never);

const failure = (code: string) => Object.assign(new Error("No"), { code });

test.each([
  [{ type: "cancelled", data: { idToken: "a" } }, undefined],
  [{ type: "noSavedCredentialFound" }, undefined],
  [{ type: "success", data: { idToken: "a" }, idToken: "b" }, "a"],
  [{ data: { idToken: "" }, idToken: "b" }, "b"],
  [{ user: { idToken: "c" } }, "c"],
  [{ type: "success", data: {} }, undefined],
  [null, undefined],
])("the token in %j is %s", (result, token) => {
  expect(googleIdTokenFromResult(result)).toBe(token);
});

test("a sign-out right after the app's start first tells Google who the app is", async () => {
  await signOutGoogle();
  const [told = Number.POSITIVE_INFINITY] = google.configure.mock.invocationCallOrder;
  const [signedOut] = google.signOut.mock.invocationCallOrder;
  expect(signedOut).toBeGreaterThan(told);
});

test("the identity service is asked only once an account is picked", async () => {
  expect(await signInWithGoogle()).toBeUndefined();
  expect(controls.requests()).toEqual([]);

  pick("mina@kiru.example");
  expect(await signInWithGoogle()).toEqual(expect.any(String));
  expect(google.configure).toHaveBeenCalledTimes(1);
});

test("whoever signs in is asked for the account, whichever was picked last", async () => {
  google.signOut.mockRejectedValueOnce(new Error("offline"));
  await signInWithGoogle();
  const orders = [google.signOut, google.signIn].map(({ mock }) => mock.invocationCallOrder.at(-1));
  expect(orders).toEqual([...orders].sort((one = 0, other = 0) => one - other));
});

test.each(["SIGN_IN_CANCELLED", "12501"])(
  "the failure %s only means that nobody signs in",
  async (code) => {
    google.signIn.mockRejectedValueOnce(failure(code));
    expect(await signInWithGoogle()).toBeUndefined();
    google.signIn.mockRejectedValueOnce(failure(code));
    await expect(proveByGoogle("mina@kiru.example")).rejects.toThrow("was cancelled");
  },
);

test("an outdated phone is told so, and not asked for an account", async () => {
  google.signIn.mockClear();
  google.hasPlayServices.mockRejectedValueOnce(failure("2"));
  const error = await signInWithGoogle().catch((caught: unknown) => caught);
  expect(googleSignInErrorMessage(error)).toBe("Google Play services is missing or out of date.");
  expect(google.signIn).not.toHaveBeenCalled();
});

test("an account is only forgotten once its user is gone", async () => {
  pick("mina@kiru.example");
  const idToken = await proveByGoogle("mina@kiru.example");
  controls.answerNext({ path: "/v1/accounts:delete", status: 500 });
  await expect(deleteGoogleFirebaseAccount(idToken)).rejects.toThrow("Firebase delete failed");
  expect(google.revokeAccess).not.toHaveBeenCalled();

  google.revokeAccess.mockRejectedValueOnce(new Error("offline"));
  await deleteGoogleFirebaseAccount(idToken);
  expect(google.signOut).toHaveBeenCalled();
});

test.each([
  ["Mina@Kiru.example", "proven"],
  [undefined, "proven"],
  ["leo@kiru.example", "That is another Google account."],
])("for whose address is %j, the account of mina@kiru.example is: %s", async (own, outcome) => {
  pick("mina@kiru.example");
  const proof = proveByGoogle(own).then(
    () => "proven",
    (error: Error) => error.message,
  );
  expect(await proof).toBe(outcome);
});

test("signing out never fails", async () => {
  google.signOut.mockRejectedValueOnce(new Error("offline"));
  await signOutGoogle();
});

const NOT_REGISTERED = /^Google Sign-In is not registered for this build\..* \(kirutype → Android/;
const OUT_OF_REACH = /^Phone could not reach Google\/Firebase auth in time\./;

test.each([
  [failure("DEVELOPER_ERROR"), NOT_REGISTERED],
  [new Error("failed: ApiException: 10: "), NOT_REGISTERED],
  [new Error("Timed out after 45s (https://a.example)"), OUT_OF_REACH],
  [new Error("No address for identitytoolkit.googleapis.com"), OUT_OF_REACH],
  [new Error(""), /^Google sign-in failed$/],
  [new Error("SIGN_IN_REQUIRED"), /^Google sign-in failed$/],
  ["plain words", /^plain words$/],
  [undefined, /^undefined$/],
])("a failure with %p is told as %p", (error, message) => {
  expect(googleSignInErrorMessage(error)).toMatch(message);
});
