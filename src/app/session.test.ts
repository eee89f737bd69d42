import { waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";
import type { LocalServer } from "../../server/controls.types";
import { conversationOf } from "../assistant/conversation";
import { writeProfileAvatar } from "../personas/avatars/profile-avatar";
import { buildSettings } from "../platform/app-life/build-settings";
import { fetchMe, type Me, patchMe, revokeDeviceKey } from "../services/account/account-client";
import { takeKey } from "../services/account/left-keys";
import { storeSession } from "../services/account/signed-in";
import { fetchUserConfig } from "../services/configuration/config-client";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import { createDeeds } from "../services/deeds";
import { draftAt } from "../services/drafts";
import { findEdits, findTexts } from "../services/finds/find-texts";
import { getFind, listFinds } from "../services/finds/finds-client";
import { fetchSelfPersona } from "../services/persona/persona-client";
import { watchChoices } from "../services/shared-store/known-choices";
import { ownTexts } from "../services/shared-store/testing";
import {
  saveWriterSuggestions,
  syncWriterSuggestionsFromPersona,
} from "../services/writing/writer-list-sync";
import { writeDraft } from "../writer/compose/write-draft";
import { exchangeOf } from "../writer/tools/exchange";
import { FIX } from "../writer/tools/writer-tools";
import { deleteAccountAndSignOut } from "./account-deletion";
import { createShell } from "./create-shell";
import { startListeners } from "./listeners";
import { openRoom, replayParked } from "./open-requests";
import { finishLogin, identify, signOut, welcome } from "./session";
import { settingChanges } from "./settings";
import { startShell } from "./startup";
import { GRANTS_DISMISSED, signedInPhone } from "./testing";

const ASHA = "asha@kiru.example";

async function inside(email: string) {
  const phone = signedInPhone(email);
  await startShell(phone.shell, new AbortController().signal);
  return phone;
}

/** A key of another test can be refused meanwhile, as that test's phone goes on trying. */
const keyIsGone = ({ requests }: LocalServer["controls"]) =>
  waitFor(() => {
    const revoked = expect.objectContaining({ path: "/api/v1/auth/revoke", status: 204 });
    expect(requests()).toContainEqual(revoked);
  });

test("a login leads to what is left of the setup", async () => {
  const { shell, session } = signedInPhone("leo@kiru.example", { auth_device_key: "" });
  await finishLogin(shell, session);
  expect(shell.navigation.get().overlay).toEqual({ kind: "wizard", mode: "full" });
  expect(shell.config.get()).toMatchObject({
    auth_device_key: session.deviceKey,
    suggest_enabled: true,
  });
});

test.each(["/api/v1/persona/me", "/api/v1/finds/rooms/catalog"])(
  "who comes back isn't set up anew because %s fails once",
  async (path) => {
    const { shell, session, controls } = signedInPhone(ASHA, {
      ...GRANTS_DISMISSED,
      auth_device_key: "",
    });
    controls.answerNext({ path, method: "GET", status: 503 });
    await finishLogin(shell, session);
    expect(shell.navigation.get().overlay.kind).toBe("none");
  },
);

test("a link that waits opens after a login on the places, where no overlay closes", async () => {
  const { shell, session } = signedInPhone(ASHA, GRANTS_DISMISSED);
  shell.config.subscribe(() => replayParked(shell));
  openRoom(shell, "room-joined");
  await finishLogin(shell, session);
  expect(shell.navigation.get().overlay).toMatchObject({ kind: "finds", roomId: "room-joined" });
});

test("a link that waits during the setup ends with a log-out, and opens for nobody else", async () => {
  const { shell } = await inside("leo@kiru.example");
  expect(shell.navigation.get().overlay.kind).toBe("wizard");
  openRoom(shell, "room-joined");
  await signOut(shell);
  await finishLogin(shell, signedInPhone(ASHA, GRANTS_DISMISSED).session);
  replayParked(shell);
  expect(shell.navigation.get().overlay.kind).toBe("none");
});

test("signing out works without the server, and leaves neither key, draft, talk nor picks", async () => {
  const { shell, session, controls, stored } = await inside(ASHA);
  expect(stored.get("rewrite_styles")).toContain("warm");
  const draft = draftAt(...writeDraft(session.deviceKey));
  draft.type("See you at ten");
  conversationOf(session).complain("No network");
  exchangeOf(session, FIX).fieldOn("").type("See you at nine");
  controls.answerNext({ path: "/api/v1/auth/revoke", status: 503 });
  await signOut(shell);
  expect(shell.navigation.get().overlay.kind).toBe("login");
  for (const key of ["auth_device_key", "rewrite_styles"] as const) {
    expect([stored.get(key), shell.config.get()[key]]).toEqual(["", ""]);
  }
  expect(draft.get()).toBe("");
  expect(conversationOf(session).state.get().error).toBe("");
  expect(exchangeOf(session, FIX).fieldOn("").get()).toBe("");
});

test("the next user's settings are fetched, whatever number they have", async () => {
  const { shell, session, signIn, controls } = await inside(ASHA);
  const fetches = () =>
    controls.requests().filter(({ path }) => path === "/api/v1/me/config").length;
  await refreshUserConfig(session);
  await refreshUserConfig(session);
  expect(fetches()).toBe(1);

  await signOut(shell);
  const next = signIn("leo@kiru.example");
  await refreshUserConfig(next);
  expect(fetches()).toBe(2);
});

test("a persona that comes after the sign-out leaves no picks for the next user", async () => {
  const { shell, session, stored } = await inside(ASHA);
  const isNewerHere = watchChoices();
  const persona = await fetchSelfPersona(session);
  await signOut(shell);
  await syncWriterSuggestionsFromPersona(persona, session, isNewerHere);
  expect(stored.get("translate_languages")).toBe("");
  expect(stored.get("rewrite_styles")).toBe("");
});

test("a second sign-out that ends late leaves the next user in", async () => {
  const { shell, signIn, controls, stored } = await inside(ASHA);
  controls.answerNext({ path: "/api/v1/auth/revoke", status: 503 });
  controls.answerNext({ path: "/api/v1/auth/revoke", status: 503, delayMs: 300 });
  const late = [signOut(shell), signOut(shell)];
  await Promise.race(late);
  const next = signIn("leo@kiru.example");
  await storeSession(next);
  await finishLogin(shell, next);

  await Promise.all(late);
  const keys = [stored.get("auth_device_key"), shell.config.get().auth_device_key];
  expect(keys).toEqual([next.deviceKey, next.deviceKey]);
});

describe("what somebody shared who leaves", () => {
  const FINDS = "/api/v1/finds";
  const tea = '[{"url":"https://tea.example"}]';
  const saves = (controls: LocalServer["controls"]) =>
    controls.requests().filter(({ method, path }) => method === "POST" && path === FINDS);

  test("waits for them, also when it was just being saved, and goes to nobody else", async () => {
    const { shell, signIn, controls, stored } = await inside(ASHA);
    const signInAs = async (email: string) => {
      const session = signIn(email);
      await storeSession(session);
      await finishLogin(shell, session);
      await shell.drainShares();
      return (await listFinds(session)).items.map(({ text }) => text);
    };
    stored.set("pending_finds", tea);
    controls.answerNext({ path: FINDS, method: "POST", status: 503, delayMs: 200 });
    const saving = shell.drainShares();
    await waitFor(() => expect(saves(controls)).toHaveLength(1));
    await signOut(shell);

    // What is shared while nobody is signed in waits for the next user.
    stored.set("pending_finds", '[{"text":"Soup"}]');
    expect(await signInAs("leo@kiru.example")).toEqual(["Soup"]);
    await saving;
    await signOut(shell);
    expect(await signInAs(ASHA)).toContain("https://tea.example");
    await signOut(shell);
    expect(await signInAs("leo@kiru.example")).toEqual(["Soup"]);
    await signOut(shell);
  });

  test("is saved once, also pictures of which one was on its way", async () => {
    const { shell, signIn, controls, stored } = await inside(ASHA);
    const before = (await listFinds(signIn(ASHA))).items.map(({ id }) => id);
    const pictures = ["AAAA", "BBBB", "CCCC"].map((image_b64) => ({ image_b64 }));
    stored.set("pending_finds", JSON.stringify(pictures));
    controls.answerNext({ path: FINDS, method: "POST", delayMs: 100 });
    const saving = shell.drainShares();
    await waitFor(() => expect(saves(controls)).toHaveLength(1));
    await signOut(shell);
    await saving;

    const session = signIn(ASHA);
    await storeSession(session);
    await finishLogin(shell, session);
    await shell.drainShares();
    const now = (await listFinds(session)).items;
    expect(now.filter(({ id }) => !before.includes(id))).toHaveLength(pictures.length);
  });

  test("waits for them when the server has refused their key", async () => {
    const { shell, session, signIn, stored } = await inside(ASHA);
    await identify(session);
    stored.set("pending_finds", tea);
    await revokeDeviceKey(session);
    await startShell(createShell(), new AbortController().signal);
    expect([stored.get("auth_device_key"), stored.get("pending_finds")]).toEqual(["", "[]"]);

    const next = signIn("leo@kiru.example");
    await storeSession(next);
    await finishLogin(shell, next);
    await shell.drainShares();
    expect((await listFinds(next)).items).toEqual([]);
    expect(ownTexts(stored).app_left_shares).toContain("tea.example");
  });

  test("goes with their account", async () => {
    jest.spyOn(Alert, "alert").mockImplementation(() => {});
    const { shell, stored } = await inside(ASHA);
    stored.set("pending_finds", tea);
    await deleteAccountAndSignOut(shell, { provider: "email", email: ASHA, password: "monsoon" });
    expect([stored.get("pending_finds"), ownTexts(stored).app_left_shares ?? "[]"]).toEqual([
      "[]",
      "[]",
    ]);
  });
});

test("a sign-out without a network is told at a later start, and the key is gone from the phone", async () => {
  const { shell, session, signIn, controls, stored } = await inside(ASHA);
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  jest.mocked(globalThis.fetch).mockRejectedValue(new TypeError("Network request failed"));
  jest.useFakeTimers();
  await signOut(shell);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(ownTexts(stored).app_left_keys).toContain(session.deviceKey);

  if (reachServer) jest.mocked(globalThis.fetch).mockImplementation(reachServer);
  expect(await fetchMe(session)).toMatchObject({ user: { email: ASHA } });
  const next = signIn("leo@kiru.example");
  await storeSession(next);
  const started = createShell();
  const stop = startListeners(started);
  await startShell(started, new AbortController().signal);
  await waitFor(() => expect(ownTexts(stored).app_left_keys).toBe(""));
  await expect(fetchMe(session)).rejects.toThrow("signed out");
  expect(await fetchMe(next)).toMatchObject({ user: { email: "leo@kiru.example" } });
  const revoked = controls.requests().filter(({ path }) => path === "/api/v1/auth/revoke");
  expect(revoked).toHaveLength(1);
  stop();
  await started.drainShares();
});

test("a slow server keeps nobody in, nor does a new opening while it is being told", async () => {
  const { shell, controls, stored } = await inside(ASHA);
  controls.answerNext({ path: "/api/v1/auth/revoke", delayMs: 500 });
  const leaving = signOut(shell);
  expect([shell.navigation.get().overlay.kind, shell.config.get().auth_device_key]).toEqual([
    "login",
    "",
  ]);
  const opened = createShell();
  await startShell(opened, new AbortController().signal);
  expect(opened.navigation.get().overlay.kind).toBe("login");
  await leaving;
  expect(stored.get("auth_device_key")).toBe("");
});

test("every page that is still open hears of a sign-out", async () => {
  const { shell } = await inside(ASHA);
  const other = createShell();
  const stop = startListeners(other);
  await startShell(other, new AbortController().signal);
  expect(other.config.get().auth_device_key).not.toBe("");
  await signOut(shell);
  stop();
  expect([other.navigation.get().overlay.kind, other.config.get().auth_device_key]).toEqual([
    "login",
    "",
  ]);
});

test("what was chosen just before is told before the key goes", async () => {
  const { shell, signIn, controls } = await inside(ASHA);
  const change = { path: "/api/v1/me/config", method: "PATCH" };
  controls.answerNext({ ...change, delayMs: 100 });
  const { onSelectTheme, onToggleSound } = settingChanges(shell);
  onSelectTheme("forest");
  await waitFor(() => expect(controls.requests()).toContainEqual(expect.objectContaining(change)));
  onToggleSound(true);
  onSelectTheme("neon");
  await waitFor(() => expect(shell.config.get().theme).toBe("neon"));
  await signOut(shell);
  await keyIsGone(controls);
  const { data } = await fetchUserConfig(signIn(ASHA));
  expect(data).toMatchObject({ theme: "neon", sound_enabled: true });
});

test("what was given to be saved just before is saved before the key goes", async () => {
  const { shell, session, signIn, controls } = await inside(ASHA);
  const { items } = await listFinds(session);
  const [find] = items.map(({ id }) => `/api/v1/finds/${id}`);
  const [{ id = "" } = {}] = items;
  controls.answerNext({ path: find ?? "", method: "GET", delayMs: 100 });
  const edits = findEdits(session, id);
  edits.type("note", "", "For Diya");
  void edits.save(findTexts(session, id));
  await signOut(shell);

  await keyIsGone(controls);
  expect((await getFind(signIn(ASHA), id)).note).toContain("For Diya");
  expect(edits.get()).toEqual({});
});

test("what was sent just before arrives before the key goes, also what waited for its turn", async () => {
  const { shell, session, controls } = await inside(ASHA);
  controls.answerNext({ path: "/api/v1/me", method: "PATCH", delayMs: 100 });
  const send = ({ bio }: { bio: string }) => patchMe(session, { bio });
  const deeds = createDeeds<Pick<Me, "user">>()(session);
  for (const bio of ["Tea", "Tea and ferns"]) {
    void deeds.once({ what: { bio }, look: () => fetchMe(session), send, find: () => null });
  }
  await signOut(shell);

  await keyIsGone(controls);
  const sent = controls.requests().filter(({ method }) => method === "PATCH");
  expect(sent.map(({ status }) => status)).toEqual([200, 200]);
});

test("a key that the server gives once more isn't revoked for the time before", async () => {
  const { shell, session, controls } = await inside(ASHA);
  controls.answerNext({ path: "/api/v1/persona/me", method: "PATCH", delayMs: 100 });
  await saveWriterSuggestions("rewrite", ["dry"], session);
  await signOut(shell);
  await storeSession(await takeKey(async () => session));
  await finishLogin(shell, session);
  await new Promise<void>((resolve) => setTimeout(resolve, 200));
  expect(await fetchMe(session)).toMatchObject({ user: { email: ASHA } });
});

test("only who comes in counts as an opening of the app, once the server tells who it is", async () => {
  const { session, controls } = await inside(ASHA);
  buildSettings.posthogApiKey = "key";
  await identify(session);
  await welcome(session);
  controls.answerNext({ path: "/api/v1/me", body: { user: { email: ASHA } } });
  await welcome(session);
  await identify(session);
  const events = controls.requests().filter(({ path }) => path === "/capture/");
  expect(events).toMatchObject([{ body: { event: "app_open" } }]);
  buildSettings.posthogApiKey = "";
});

test("what an account leaves in the store is forgotten, and the phone's own stays", async () => {
  const ownToPhone = {
    settings_json: '{"startup_dismiss_keyboard":true}',
    permissions_declared: "true",
    full_access_enabled: "true",
  };
  const { shell, session, stored } = signedInPhone(ASHA, {
    ...ownToPhone,
    ...GRANTS_DISMISSED,
    last_chat_capture_summary: "Diya: see you",
    suggest_place: "Indiranagar",
  });
  await startShell(shell, new AbortController().signal);
  await writeProfileAvatar(3);
  await identify(session);
  await signOut(shell);
  await waitFor(() => {
    const left = Object.fromEntries([...stored].filter(([, text]) => text));
    const own = Object.entries(ownTexts(stored)).filter(([, text]) => text);
    expect({ ...left, settings_json: JSON.stringify(Object.fromEntries(own)) }).toEqual({
      ...ownToPhone,
      onboarded: "true",
    });
  });
  expect(shell.config.get()).toMatchObject({
    profile_setup_done: null,
    interests_setup_done: null,
  });
});

test("a chat that the keyboard has read as its user left is none of the next one's", async () => {
  const { shell, signIn } = await inside(ASHA);
  await signOut(shell);
  shell.config.change({ last_chat_capture_summary: "Diya: see you" });
  await finishLogin(shell, signIn("leo@kiru.example"));
  expect(shell.config.get().last_chat_capture_summary).toBe("");
});

test("an account that is fetched too late tells nothing", async () => {
  const { shell, session, controls } = await inside(ASHA);
  controls.answerNext({ path: "/api/v1/me", delayMs: 50 });
  const late = identify(session);
  await signOut(shell);
  expect(await late).toBe(false);
});
