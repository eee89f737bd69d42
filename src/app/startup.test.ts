import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { DeviceEventEmitter, Linking, PermissionsAndroid } from "react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { revokeDeviceKey } from "../services/account/account-client";
import { tellLeftKeys } from "../services/account/left-keys";
import { keepAccountId, storeSession, whoIsIn } from "../services/account/signed-in";
import { draftAt, forgetDrafts } from "../services/drafts";
import { hasAgreed } from "../services/grants/consents";
import { LEGACY_PUBLIC_API_URLS, PUBLIC_API_BASE_URL } from "../services/http/api-servers";
import { endSession } from "../services/http/ended-sessions";
import { writeFields } from "../services/keep-fields";
import { edits, editsAt } from "../services/saved-texts/saved-texts";
import { ownTexts } from "../services/shared-store/testing";
import { writeText } from "../services/shared-store/texts";
import { startServer } from "../services/testing";
import { createShell } from "./create-shell";
import { startListeners } from "./listeners";
import { storedSession } from "./shell";
import { startShell } from "./startup";
import { GRANTS_DISMISSED, signedInPhone } from "./testing";

const ASHA = "asha@kiru.example";
const NEWCOMER = "leo@kiru.example";

const here = new AbortController().signal;

test.each([
  ["a new phone", {}, "intro"],
  ["somebody who has seen the introduction", { onboarded: "true" }, "login"],
  ["a damaged store", { onboarded: "true", suggest_scan_limit: "{", settings_json: "[" }, "login"],
])("%s starts with %o -> %s", async (_, texts, kind) => {
  fakeKeyboardSide(texts);
  const shell = createShell();
  await startShell(shell, here);
  expect(shell.navigation.get().overlay.kind).toBe(kind);
  expect(shell.ready.get()).toBe(true);
});

test.each([
  [NEWCOMER, {}, { kind: "wizard", mode: "full" }],
  [ASHA, {}, { kind: "wizard", mode: "grantsOnly" }],
  [ASHA, GRANTS_DISMISSED, { kind: "none" }],
])("%s with %o starts on %o", async (email, texts, overlay) => {
  const { shell, stored } = signedInPhone(email, texts);
  await startShell(shell, here);
  expect(shell.navigation.get().overlay).toEqual(overlay);
  expect(stored.get("profile_setup_done")).toBe(String(email === ASHA));
  expect(stored.get("permissions_declared")).toBe("true");
});

test("a refused key signs the user out", async () => {
  const { shell, stored } = signedInPhone(ASHA, { auth_device_key: "revoked" });
  await startShell(shell, here);
  expect(shell.navigation.get().overlay.kind).toBe("login");
  expect([stored.get("auth_device_key"), stored.get("api_base_url")]).toEqual(["", ""]);
  expect(shell.config.get().auth_device_key).toBe("");
  expect(GoogleSignin.signOut).toHaveBeenCalled();
});

test("what somebody types after a start without a network comes back once they were put out", async () => {
  const { shell, session, signIn } = signedInPhone(ASHA, {
    settings_json: '{"app_account_id":"asha"}',
  });
  jest.mocked(fetch).mockRejectedValue(new TypeError("Network request failed"));
  await startShell(shell, here);
  draftAt(session.deviceKey, "room", "r1").type("Bring the bread");
  endSession(session, true);
  // Not before the store has forgotten them, or it would do so in the next test.
  await whoIsIn();
  const again = signIn(ASHA);
  await keepAccountId(again, "asha");
  expect(draftAt(again.deviceKey, "room", "r1").get()).toBe("Bring the bread");
});

test("what waited for the next start comes back with its user, whom the server puts out there", async () => {
  const { shell, session, signIn } = signedInPhone(ASHA, {
    settings_json: '{"app_account_id":"asha"}',
  });
  draftAt(session.deviceKey, "room", "r1").type("Bring the bread");
  editsAt([session.deviceKey, "room", "r1"]).type("name", "Soup", "Soups");
  await writeText("app_edited_texts", writeFields(session));
  // A new start of the app remembers nothing.
  forgetDrafts();
  edits.set({});
  await revokeDeviceKey(session);
  await startShell(shell, here);
  const typed = async (email: string, account: string) => {
    const next = signIn(email);
    await keepAccountId(next, account);
    const { name } = editsAt<"name">([next.deviceKey, "room", "r1"]).get();
    return [draftAt(next.deviceKey, "room", "r1").get(), name?.typed];
  };
  expect(await typed(NEWCOMER, "leo")).toEqual(["", undefined]);
  expect(await typed(ASHA, "asha")).toEqual(["Bring the bread", "Soups"]);
});

test("whoever had signed out when the app ended is out, also without a network", async () => {
  const { shell, session, stored } = signedInPhone(ASHA);
  await writeText("app_left_keys", JSON.stringify([session]));
  jest.mocked(fetch).mockRejectedValue(new TypeError("Network request failed"));
  await startShell(shell, here);
  expect(shell.navigation.get().overlay.kind).toBe("login");
  expect(stored.get("auth_device_key")).toBe("");
  expect(ownTexts(stored).app_left_keys).toContain(session.deviceKey);
});

test("what the app still had to forget of somebody when it ended is none of the next user's", async () => {
  const { stored, signIn } = signedInPhone(ASHA, {
    auth_device_key: "",
    settings_json: '{"app_account_id":"asha"}',
    last_chat_snapshot: "{}",
    suggest_place: "Hampi",
  });
  await storeSession(signIn(NEWCOMER));
  const left = [ownTexts(stored).app_account_id, stored.get("last_chat_snapshot")];
  expect([...left, stored.get("suggest_place")]).toEqual(["", "", ""]);
});

const SETUP_DONE = {
  ...GRANTS_DISMISSED,
  profile_setup_done: "true",
  interests_setup_done: "true",
};
const PERSONA = "/api/v1/persona/me";
const CATALOGUE = "/api/v1/finds/rooms/catalog";

test.each([
  ["a failure", { status: 500 }],
  ["a web page", { text: "<html>Back soon</html>" }],
  ["a text", { text: "Back soon" }],
  ["nothing", { status: 204 }],
  ["null", { body: null }],
  ["a list of other things", { body: [7] }],
  ["a record of another kind", { body: { detail: "Back soon" } }],
])("%s in place of the server's answers leaves the user where they were", async (_, answer) => {
  const { shell, controls, stored } = signedInPhone(ASHA, SETUP_DONE);
  controls.answerNext({ path: PERSONA, ...answer });
  controls.answerNext({ path: CATALOGUE, ...answer });
  await startShell(shell, here);
  expect(shell.navigation.get().overlay.kind).toBe("none");
  expect(shell.config.get().auth_device_key).not.toBe("");
  expect([stored.get("profile_setup_done"), stored.get("interests_setup_done")]).toEqual([
    "true",
    "true",
  ]);
});

test("a silent server is waited for once", async () => {
  const { shell, controls } = signedInPhone(ASHA, SETUP_DONE);
  controls.answerNext({ path: PERSONA, never: true });
  controls.answerNext({ path: CATALOGUE, never: true });
  jest.useFakeTimers();
  const started = startShell(shell, here);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(shell.ready.get()).toBe(true);
  jest.useRealTimers();
  await started;
  expect(shell.navigation.get().overlay.kind).toBe("none");
  expect(shell.config.get()).toMatchObject({
    profile_setup_done: true,
    interests_setup_done: true,
  });
});

const room = (id: string, role = "") => ({ id, name: id, role });

test.each([
  ["no rooms", [], "true"],
  ["two rooms that the user is in", [room("a", "member"), room("b", "owner")], "true"],
  ["two rooms, one of them new", [room("a", "member"), room("b")], "false"],
])("with %s to pick from, the interests are done: %s", async (_, rooms, done) => {
  const { shell, controls, stored } = signedInPhone(ASHA, SETUP_DONE);
  controls.answerNext({ path: CATALOGUE, body: rooms });
  await startShell(shell, here);
  expect(stored.get("interests_setup_done")).toBe(done);
  expect(shell.config.get().interests_setup_done).toBe(done === "true");
});

test("maintenance is known before any server answers", async () => {
  const maintenance = { enabled: true, message: "Back at noon" };
  fakeKeyboardSide({ app_config_json: JSON.stringify({ version: 3, data: { maintenance } }) });
  const shell = createShell();
  await startShell(shell, here);
  expect(shell.appConfig.get().data.maintenance).toEqual(maintenance);
});

test("a store that can't be read leaves a shell without a session", async () => {
  fakeKeyboardSide().module.getAll.mockRejectedValue(new Error("locked"));
  const shell = createShell();
  await startShell(shell, here);
  expect(shell.ready.get()).toBe(true);
  expect(shell.navigation.get().overlay.kind).toBe("none");
});

test("who is signed in stays so when the store fails for a moment", async () => {
  const { shell, module } = signedInPhone(ASHA, SETUP_DONE);
  module.getAll.mockRejectedValueOnce(new Error("busy"));
  await startShell(shell, here);
  expect(shell.navigation.get().overlay.kind).toBe("none");
  expect(shell.config.get().auth_device_key).not.toBe("");
});

test.each(["nobody", "somebody"])(
  "a store that gives no answer lets the app start, and counts when it does unless %s is in by then",
  async (who) => {
    const { shell, module, session } = signedInPhone(ASHA, SETUP_DONE);
    const texts = await module.getAll();
    let answer = (_: typeof texts) => {};
    module.getAll.mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    jest.useFakeTimers();
    const started = startShell(shell, here);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(shell.ready.get()).toBe(true);
    expect(shell.config.get().auth_device_key).toBe("");
    jest.useRealTimers();

    if (who === "somebody") shell.config.change({ auth_device_key: "new" });
    answer(texts);
    await started;
    const expected = who === "somebody" ? "new" : session.deviceKey;
    expect(shell.config.get().auth_device_key).toBe(expected);
  },
);

test("a phone that leaves its questions without an answer holds up no start for long", async () => {
  const { shell, module } = signedInPhone(ASHA, SETUP_DONE);
  const never = new Promise<never>(() => {});
  const { isChatCaptureEnabled, isCustomImeEnabled, isCustomImeSelected } = module;
  for (const ask of [isChatCaptureEnabled, isCustomImeEnabled, isCustomImeSelected]) {
    ask.mockReturnValue(never);
  }
  const check = jest.spyOn(PermissionsAndroid, "check").mockReturnValue(never);
  jest.useFakeTimers();
  const started = startShell(shell, here);
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(shell.ready.get()).toBe(true);
  await started;
  expect(shell.navigation.get().overlay.kind).toBe("none");
  check.mockRestore();
});

test.each([
  ["every key", () => true],
  ["the keyboard's keys alone", (key: string) => !key.startsWith("app_")],
])(
  "an update finds who was in at an earlier server, and what the last build had kept, where the host tells of %s",
  async (_, isTold) => {
    const [old = ""] = LEGACY_PUBLIC_API_URLS;
    const { shell, session, signIn, stored, module } = signedInPhone(ASHA, {
      ...SETUP_DONE,
      api_base_url: `${old}/`,
      permissions_declared: "true",
    });
    const left = { ...signIn(NEWCOMER), apiBaseUrl: old };
    // That build's host app took any key.
    stored.set("app_left_keys", JSON.stringify([left]));
    stored.set("app_texts_agreed", "false");
    module.setItem.mockImplementation(async (key, text) => void stored.set(key, text));
    module.getItem.mockImplementation(async (key) => stored.get(key) ?? null);
    module.getAll.mockImplementation(async () =>
      Object.fromEntries([...stored].filter(([key]) => isTold(key))),
    );

    await startShell(shell, here);
    const present = { ...session, apiBaseUrl: PUBLIC_API_BASE_URL };
    expect(storedSession(shell.config.get())).toEqual(present);
    expect(await whoIsIn()).toEqual(present);
    expect(await hasAgreed("texts")).toBe(false);
    expect([stored.get("app_left_keys"), stored.get("app_texts_agreed")]).toEqual(["", ""]);

    const asked = jest.mocked(fetch).mock.calls.length;
    await tellLeftKeys();
    expect(
      jest
        .mocked(fetch)
        .mock.calls.slice(asked)
        .map(([url]) => url),
    ).toEqual([`${PUBLIC_API_BASE_URL}/api/v1/auth/revoke`]);
    expect(ownTexts(stored).app_left_keys).toBe("");
  },
);

test("a share that waited for the start ends on its card", async () => {
  const { shell, controls } = signedInPhone(ASHA, {
    ...GRANTS_DISMISSED,
    pending_finds: '[{"url":"https://www.instagram.com/reel/monsoon-walk/"}]',
  });
  const stop = startListeners(shell);
  await startShell(shell, here);
  await shell.drainShares();
  stop();

  const { overlay } = shell.navigation.get();
  expect(overlay).toMatchObject({ kind: "shareSave", error: "", find: { id: expect.any(String) } });
  const saves = controls
    .requests()
    .filter(({ method, path }) => method === "POST" && path === "/api/v1/finds");
  expect(saves).toHaveLength(1);
});

test("a link opens and a chat counts that come while the app starts", async () => {
  jest
    .spyOn(Linking, "addEventListener")
    .mockImplementation((event, hear) => DeviceEventEmitter.addListener(event, hear));
  const { shell, controls, raise } = signedInPhone(ASHA, {
    ...GRANTS_DISMISSED,
    last_chat_snapshot: "old",
  });
  controls.answerNext({ path: PERSONA, delayMs: 50 });
  const stop = startListeners(shell);
  const started = startShell(shell, here);
  await new Promise<void>((resolve) => setTimeout(resolve, 10));
  DeviceEventEmitter.emit("url", { url: "kiru://find/f1" });
  raise("ChatCaptureResult", {
    snapshot_json: "new",
    status: "",
    summary: "",
    at: "",
    trigger: "",
  });
  await started;
  await shell.drainShares();
  stop();

  expect(shell.navigation.get().overlay).toMatchObject({ kind: "finds", findId: "f1" });
  expect(shell.config.get().last_chat_snapshot).toBe("new");
});

test("a shell that has gone changes nothing any more", async () => {
  startServer();
  fakeKeyboardSide();
  const shell = createShell();
  const gone = new AbortController();
  const started = startShell(shell, gone.signal);
  gone.abort();
  await started;
  expect(shell.ready.get()).toBe(false);
  expect(shell.navigation.get().overlay.kind).toBe("none");
});

test("a refused key that a shell hears of when it has gone signs nobody out", async () => {
  const { shell, controls, stored } = signedInPhone(ASHA);
  controls.answerNext({ path: PERSONA, status: 401, delayMs: 50 });
  const gone = new AbortController();
  const started = startShell(shell, gone.signal);
  await new Promise<void>((resolve) => setTimeout(resolve, 10));
  gone.abort();
  stored.set("auth_device_key", "new");
  await started;
  expect(stored.get("auth_device_key")).toBe("new");
});
