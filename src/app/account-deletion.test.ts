import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";
import { tellLineBack } from "../platform/app-life/line";
import { fetchMe, revokeDeviceKey } from "../services/account/account-client";
import { firebasePasswordAuth } from "../services/account/identity-client";
import { FIREBASE_WEB_API_KEY } from "../services/http/api-servers";
import { loseAnswer } from "../services/testing";
import { deleteAccountAndSignOut } from "./account-deletion";
import { finishLogin, signOut } from "./session";
import { startShell } from "./startup";
import { signedInPhone } from "./testing";

const ASHA = "asha@kiru.example";
const BY_EMAIL = { provider: "email", email: ASHA, password: "monsoon" } as const;
const ME = "/api/v1/me";

let alert: jest.SpyInstance;
beforeEach(() => {
  alert = jest.spyOn(Alert, "alert").mockImplementation(() => {});
  alert.mockClear();
});

async function inside(email: string) {
  const phone = signedInPhone(email);
  await startShell(phone.shell, new AbortController().signal);
  return phone;
}

const pick = (email: string) =>
  jest.mocked(GoogleSignin).signIn.mockResolvedValueOnce({
    type: "success",
    data: { idToken: `google:${email}` },
  } as never);

const signInAgain = () => firebasePasswordAuth(ASHA, BY_EMAIL.password, "signIn");

test.each([
  ["DELETE", ME],
  ["POST", `/v1/accounts:delete?key=${FIREBASE_WEB_API_KEY}`],
])(
  "an account is gone, and nobody hears of a failure, when the answer to %s %s is lost",
  async (method, path) => {
    const { shell, session } = await inside(ASHA);
    loseAnswer(method, path);
    await deleteAccountAndSignOut(shell, BY_EMAIL);
    expect(shell.navigation.get().overlay.kind).toBe("login");
    expect(alert).not.toHaveBeenCalled();
    await expect(fetchMe(session)).rejects.toMatchObject({ status: 401 });
    await expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS");
  },
);

test("a deletion whose answer went with the line ends once it is back, sign-in and all", async () => {
  const { shell, controls } = await inside(ASHA);
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  let isDeleted = false;
  jest.mocked(globalThis.fetch).mockImplementation(async (url, options) => {
    const answer = isDeleted ? undefined : await reachServer?.(url, options);
    isDeleted ||= options?.method === "DELETE";
    if (!answer || isDeleted) throw new TypeError("Network request failed");
    return answer;
  });
  const deletion = deleteAccountAndSignOut(shell, BY_EMAIL);
  await waitFor(() => expect(isDeleted).toBe(true));
  const pressedAgain = deleteAccountAndSignOut(shell, BY_EMAIL);

  if (reachServer) jest.mocked(globalThis.fetch).mockImplementation(reachServer);
  tellLineBack();
  await Promise.all([deletion, pressedAgain]);
  expect(shell.navigation.get().overlay.kind).toBe("login");
  expect(controls.requests().filter(({ method }) => method === "DELETE")).toHaveLength(1);
  expect(alert).not.toHaveBeenCalled();
  await expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS");
});

test("who was signed out elsewhere isn't told that their account is gone", async () => {
  const { shell, session } = await inside(ASHA);
  await revokeDeviceKey(session);
  await expect(deleteAccountAndSignOut(shell, BY_EMAIL)).rejects.toMatchObject({ status: 401 });
  expect(await signInAgain()).toEqual(expect.any(String));
});

test("an account without an address is deleted, and no Google account with it", async () => {
  const { shell, session, controls } = await inside(ASHA);
  controls.answerNext({ path: ME, method: "GET", body: { user: { id: "asha", email: null } } });
  pick("mina@kiru.example");
  await deleteAccountAndSignOut(shell, { provider: "google" });
  jest.mocked(GoogleSignin).signIn.mockReset();
  expect(controls.requests().map(({ path }) => path)).not.toContain("/v1/accounts:delete");
  await expect(fetchMe(session)).rejects.toMatchObject({ status: 401 });
});

test.each([false, true])(
  "a sign-in that is left can be removed over the login screen, also when it is gone: %s",
  async (acts) => {
    const { shell, controls } = await inside(ASHA);
    controls.answerNext({ path: "/v1/accounts:delete", status: 503, acts });
    await deleteAccountAndSignOut(shell, BY_EMAIL);
    const [, message, [, tryAgain]] = alert.mock.lastCall;
    expect(message).toContain("cleanup failed");
    tryAgain.onPress();
    await waitFor(() => expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS"));
    await new Promise<void>((resolve) => setTimeout(resolve, 50));
    expect(alert).toHaveBeenCalledTimes(1);
  },
);

test.each([
  [{ provider: "email", email: "asha@kiru.exmaple", password: "monsoon" }, /not the email of this/],
  [{ provider: "email", email: ASHA, password: "monsun" }, /INVALID_LOGIN_CREDENTIALS/],
  [{ provider: "google" }, /another Google account/],
] as const)("nothing is deleted for %j", async (request, words) => {
  const { shell, session, controls } = await inside(ASHA);
  if (request.provider === "google") pick("mina@kiru.example");
  await expect(deleteAccountAndSignOut(shell, request)).rejects.toThrow(words);
  expect((await fetchMe(session)).user?.email).toBe(ASHA);
  expect(controls.requests().map(({ path }) => path)).not.toContain("/v1/accounts:delete");
  // The settings, which are still open, show why.
  expect(alert).not.toHaveBeenCalled();

  await deleteAccountAndSignOut(shell, BY_EMAIL);
  await expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS");
});

test("a Google account is picked once more where its sign-in has grown too old meanwhile", async () => {
  const { shell, controls } = await inside(ASHA);
  const error = { message: "CREDENTIAL_TOO_OLD_LOGIN_AGAIN" };
  controls.answerNext({ path: "/v1/accounts:delete", status: 400, body: { error } });
  pick(ASHA);
  pick(ASHA);
  await deleteAccountAndSignOut(shell, { provider: "google" });
  await expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS");
});

test("nothing is deleted with Google while the server can't say whose account it is", async () => {
  const { shell, controls } = await inside(ASHA);
  controls.answerNext({ path: ME, method: "GET", status: 503 });
  const deletion = deleteAccountAndSignOut(shell, { provider: "google" });
  await expect(deletion).rejects.toThrow(/so nothing was deleted\. Try again\.$/);
  expect(controls.requests().map(({ method }) => method)).not.toContain("DELETE");
  expect(shell.config.get().auth_device_key).not.toBe("");
});

test.each([[{ status: 404 }], [{ body: { credits_remaining: 4 } }]])(
  "an account that answers %j is deleted, with the Google account that its user picks",
  async (answer) => {
    const { shell, session, controls } = await inside(ASHA);
    controls.answerNext({ path: ME, method: "GET", ...answer });
    pick(ASHA);
    await deleteAccountAndSignOut(shell, { provider: "google" });
    await expect(fetchMe(session)).rejects.toMatchObject({ status: 401 });
    await expect(signInAgain()).rejects.toThrow("INVALID_LOGIN_CREDENTIALS");
  },
);

test("a deletion that ends late leaves the next user in", async () => {
  const { shell, signIn, controls } = await inside(ASHA);
  controls.answerNext({ path: ME, method: "DELETE", body: {}, delayMs: 300 });
  pick(ASHA);
  const late = deleteAccountAndSignOut(shell, { provider: "google" }).catch(() => {});
  await signOut(shell);
  const next = signIn("leo@kiru.example");
  await finishLogin(shell, next);

  await late;
  expect(shell.config.get().auth_device_key).toBe(next.deviceKey);
});

test("an account that the server keeps changes nothing", async () => {
  const { shell, controls } = await inside(ASHA);
  controls.answerNext({
    path: ME,
    method: "DELETE",
    status: 409,
    body: { detail: "Not now" },
  });
  pick(ASHA);
  await expect(deleteAccountAndSignOut(shell, { provider: "google" })).rejects.toThrow("Not now");
  expect(shell.config.get().auth_device_key).not.toBe("");
});
