import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { waitFor } from "@testing-library/react-native";
import { createStore } from "../../platform/store";
import { fakeKeyboardSide } from "../../platform/testing";
import { CONSENT_KEYS } from "../../services/grants/consents";
import { PUBLIC_API_BASE_URL } from "../../services/http/api-servers";
import { readText } from "../../services/shared-store/texts";
import { startServer } from "../../services/testing";
import { initialLoginState, type Login } from "./login";
import { googleAuth, passwordAuth } from "./sign-in";

const EXCHANGE = "/api/v1/auth/firebase";
const LOCAL = "http://127.0.0.1:8000";

function openLogin(baseUrl = PUBLIC_API_BASE_URL, showDevExtras = false) {
  const { controls } = startServer();
  const { module, stored } = fakeKeyboardSide();
  const login = {
    state: createStore(initialLoginState("", false)),
    showDevExtras,
    onLoggedIn: jest.fn(),
  };
  login.state.change({ baseUrl, email: " asha@kiru.example ", password: "monsoon" });
  return { login, controls, module, stored };
}

/** Has the user pick one of the phone's Google accounts. */
const pickGoogleAccount = () =>
  jest.mocked(GoogleSignin).signIn.mockResolvedValueOnce({
    type: "success",
    data: { idToken: "google:asha@kiru.example" },
  } as never);

test("a sign-in is stored for the keyboard before the shell hears of it", async () => {
  const { login, module } = openLogin(`${PUBLIC_API_BASE_URL}/ `);
  await passwordAuth(login, "signIn");
  const deviceKey = expect.stringContaining("kiru-device-");
  for (const key of CONSENT_KEYS) expect(await readText(key)).toBe("false");
  expect(module.setItem.mock.calls.slice(-3)).toEqual([
    ["api_base_url", PUBLIC_API_BASE_URL],
    ["auth_device_key", deviceKey],
    ["suggest_enabled", "true"],
  ]);
  expect(login.onLoggedIn.mock.calls).toEqual([[{ apiBaseUrl: PUBLIC_API_BASE_URL, deviceKey }]]);
  expect(login.state.get()).toMatchObject({
    baseUrl: PUBLIC_API_BASE_URL,
    busyKey: null,
    error: "",
  });
});

test("the server that answers is the one that stays", async () => {
  const { login, controls, stored } = openLogin(LOCAL);
  controls.answerNext({ path: EXCHANGE, status: 503, times: 2 });
  await passwordAuth(login, "signIn");
  expect([stored.get("api_base_url"), login.state.get().baseUrl]).toEqual([
    PUBLIC_API_BASE_URL,
    PUBLIC_API_BASE_URL,
  ]);
});

const WAYS = {
  google: (login: Login) => {
    pickGoogleAccount();
    return googleAuth(login);
  },
  password: (login: Login) => passwordAuth(login, "signIn"),
};

test.each([
  [401, { detail: "Not you" }, "Not you"],
  [200, {}, "Sign-in failed. Try again."],
  [200, null, "Sign-in failed. Try again."],
  [200, { device_key: "" }, "Sign-in failed. Try again."],
])("an exchange answered with %i and %j signs nobody in", async (status, body, error) => {
  for (const signIn of Object.values(WAYS)) {
    const { login, controls, module } = openLogin();
    controls.answerNext({ path: EXCHANGE, status, body });
    await signIn(login);
    expect(login.state.get()).toMatchObject({ busyKey: null, error });
    expect(module.setItem).not.toHaveBeenCalled();
    expect(login.onLoggedIn).not.toHaveBeenCalled();
  }
});

test.each([
  ["google", false, /^Phone could not reach Google\/Firebase auth in time\./],
  ["password", false, /^Timed out after 12s$/],
  ["password", true, /^Timed out after 12s\. Can't reach http:\/\/127\.0\.0\.1:8000\. /],
] as const)(
  "by %s, to a developer %s, slow servers are told as %p",
  async (way, isDeveloper, error) => {
    const { login, controls } = openLogin(LOCAL, isDeveloper);
    const body = { detail: "Timed out after 12s" };
    controls.answerNext({ path: EXCHANGE, status: 504, body, times: 3 });
    await WAYS[way](login);
    expect(login.state.get().error).toMatch(error);
  },
);

test("without a network only a developer hears which server is missing, and nobody the key", async () => {
  const errorFor = async (isDeveloper: boolean) => {
    const { login } = openLogin(PUBLIC_API_BASE_URL, isDeveloper);
    jest.mocked(fetch).mockRejectedValue(new TypeError("Network request failed"));
    await passwordAuth(login, "signIn");
    return login.state.get().error;
  };
  expect(await errorFor(false)).toBe("No connection right now");
  const named = await errorFor(true);
  expect(named).toContain(`No connection right now. Can't reach ${PUBLIC_API_BASE_URL}. `);
  expect(named).not.toMatch(/key=|monsoon/);
});

test("an identity service that answers with a web page reads as a failed sign-in", async () => {
  const { login, controls } = openLogin();
  const text = "<html>Bad Gateway</html>";
  controls.answerNext({ path: "/v1/accounts:signInWithPassword", status: 502, text });
  await passwordAuth(login, "signIn");
  expect(login.state.get().error).toBe("Sign-in failed. Try again.");
});

test("a store that takes no key stops the sign-in", async () => {
  const { login, module } = openLogin();
  module.setItem.mockImplementation(async (key) => {
    if (key === "auth_device_key") throw new Error("disk full");
  });
  await passwordAuth(login, "signIn");
  expect(login.state.get().error).toBe("disk full");
  expect(login.onLoggedIn).not.toHaveBeenCalled();
});

test("whoever closes Google's chooser is told nothing", async () => {
  const { login } = openLogin();
  await googleAuth(login);
  expect(login.state.get()).toMatchObject({ busyKey: null, error: "" });
  expect(login.onLoggedIn).not.toHaveBeenCalled();
});

test("a phone that doesn't say whether Google is there leaves the other ways in", async () => {
  const { login } = openLogin();
  jest.mocked(GoogleSignin).hasPlayServices.mockReturnValueOnce(new Promise(() => {}));
  jest.useFakeTimers();
  const asked = googleAuth(login);
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  await asked;
  expect(login.state.get()).toMatchObject({ busyKey: null, error: "The phone gives no answer" });
});

test("a second press while a sign-in runs starts nothing", async () => {
  const { login, controls } = openLogin();
  await Promise.all([WAYS.password(login), WAYS.password(login), googleAuth(login)]);
  expect(controls.requests()).toHaveLength(2);
  expect(login.onLoggedIn).toHaveBeenCalledTimes(1);
});

test("a sign-in ends when the app is ready for the user", async () => {
  const { login } = openLogin();
  let letIn = () => {};
  login.onLoggedIn.mockReturnValue(
    new Promise<void>((resolve) => {
      letIn = resolve;
    }),
  );
  const signedIn = passwordAuth(login, "signIn");
  await waitFor(() => expect(login.onLoggedIn).toHaveBeenCalled());
  expect(login.state.get().busyKey).toBe("password");
  letIn();
  await signedIn;
  expect(login.state.get().busyKey).toBeNull();
});
