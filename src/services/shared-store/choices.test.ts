import { fakeKeyboardSide } from "../../platform/testing";
import { pass } from "../../ui/testing";
import { fetchUserConfig, patchUserConfig } from "../configuration/config-client";
import { type Session, sessionMark } from "../http/session";
import { fetchSelfPersona, patchSelfPersona } from "../persona/persona-client";
import { holdCalls, keepServerInTime, startServer } from "../testing";
import { startApp } from "./testing";

const ASHA = "asha@kiru.example";
const PERSONA = "/api/v1/persona/me";
const CONFIG = "/api/v1/me/config";

const readServer = async (session: Session) => ({
  ...(await fetchUserConfig(session)).data,
  ...(await fetchSelfPersona(session)),
});

async function follow(app: ReturnType<typeof startApp>, session: Session): Promise<void> {
  const asked = app.watchChoices();
  await app.syncWriterSuggestionsFromPersona(await fetchSelfPersona(session), session, asked);
}

/** Chooses while no call gets through; then the network is back, and the app has ended. */
async function chooseOffline(session: Session, theme: string): Promise<void> {
  const calls = jest.mocked(globalThis.fetch);
  const reach = calls.getMockImplementation();
  calls.mockRejectedValue(new TypeError("Network request failed"));
  const app = startApp();
  await app.keepChoice(session, "theme", theme);
  await pass();
  app.endSession(session);
  if (reach) calls.mockImplementation(reach);
}

test("choices stay here and on the server, though it tells for eight seconds what was before them", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, controls } = startServer();
  keepServerInTime(controls);
  controls.behave({ lagMs: 8000 });
  const app = startApp();
  const shown = new Set<string>();
  for (let second = 0; second < 20; second += 1) {
    if (second === 2) await app.keepChoice(session, "theme", "forest");
    if (second === 2) await app.saveWriterPick(session, "rewrite", "dry", true);
    if (second === 8) await app.saveWriterPick(session, "rewrite", "casual", true);
    void follow(app, session);
    void app.refreshUserConfig(session);
    await pass(1000);
    if (second >= 2) shown.add(`${stored.get("theme")} ${stored.get("rewrite_styles")}`);
  }
  const rewrite_styles = ["warm", "humor", "tighter", "dry", "casual"];
  expect([...shown]).toEqual([
    'forest ["warm","humor","tighter","dry"]',
    `forest ${JSON.stringify(rewrite_styles)}`,
  ]);
  expect(await readServer(session)).toMatchObject({ theme: "forest", rewrite_styles });
});

test("what no server has heard of is told at the next start, the keyboard's picks too", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1", rewrite_styles: '["warm"]' });
  const { session } = startServer();
  await chooseOffline(session, "forest");
  stored.set("rewrite_styles", '["dry"]');

  const app = startApp();
  await app.refreshUserConfig(session);
  await follow(app, session);
  await app.settleChoices(session);
  const rewrite_styles = ["humor", "tighter", "dry"];
  expect(await readServer(session)).toMatchObject({ theme: "forest", rewrite_styles });
  expect(Object.fromEntries(stored)).toMatchObject({
    theme: "forest",
    rewrite_styles: JSON.stringify(rewrite_styles),
  });
});

test("a pick on the keyboard leaves what another phone has picked", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, signIn } = startServer();
  const app = startApp();
  await follow(app, session);
  await patchSelfPersona(signIn(ASHA), { rewrite_styles: ["warm", "humor", "dry"] });

  stored.set("rewrite_styles", '["warm","humor","tighter","casual"]');
  await app.settleChoices(session);
  const joined = ["warm", "humor", "dry", "casual"];
  expect((await fetchSelfPersona(session)).rewrite_styles).toEqual(joined);
  expect(stored.get("rewrite_styles")).toBe(JSON.stringify(joined));
});

test.each([{ status: 503 }, { body: {} }])(
  "a pick made while the persona answers %j is the only one that the server hears of",
  async (answer) => {
    fakeKeyboardSide();
    const { session, controls } = startServer();
    const app = startApp();
    controls.answerNext({ path: PERSONA, method: "GET", ...answer });
    // What the key offers as long as the phone knows no list, and one more.
    const shown = ["warm", "humor", "professional", "dry"];
    await app.saveWriterSuggestions("rewrite", shown, session);
    await pass(2000);
    const { rewrite_styles } = await fetchSelfPersona(session);
    expect(rewrite_styles).toEqual(["warm", "humor", "tighter", "dry"]);
  },
);

test("a choice that a server missed is told at once, and not over what another phone chooses later", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1" });
  const { session, signIn, controls } = startServer();
  const app = startApp();
  controls.answerNext({ path: CONFIG, method: "PATCH", status: 503, times: 2 });
  await app.keepChoice(session, "theme", "forest");
  await pass(60_000);
  await patchUserConfig(signIn(ASHA), { theme: "neon" });

  await app.refreshUserConfig(session);
  await app.settleChoices(session);
  expect([stored.get("theme"), (await readServer(session)).theme]).toEqual(["neon", "neon"]);
});

test("no setting is changed that the server never hears of, though the app ends half-way", async () => {
  const { stored, module } = fakeKeyboardSide();
  const { session } = startServer();
  module.setItem.mockImplementationOnce(async (key, text) => {
    stored.set(key, text);
    module.setItem.mockImplementationOnce(() => new Promise(() => {}));
  });
  startApp()
    .keepChoice(session, "theme", "forest")
    .catch(() => {});
  await pass(20);
  await startApp().settleChoices(session);
  const { theme } = await readServer(session);
  expect(stored.get("theme") ?? theme).toBe(theme);
});

test("what one user couldn't tell isn't told for the next", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, signIn } = startServer();
  await chooseOffline(session, "forest");

  const next = signIn("leo@kiru.example");
  const app = startApp();
  await app.settleChoices(next);
  await app.refreshUserConfig(next);
  expect([stored.get("theme"), (await readServer(next)).theme]).toEqual(["ink", "ink"]);
});

describe("at a sign-out", () => {
  test("everything that waits is told, also when it fails at first", async () => {
    const { stored } = fakeKeyboardSide();
    const { session, controls } = startServer();
    await chooseOffline(session, "forest");
    const app = startApp();
    await follow(app, session);
    const letGo = holdCalls("PATCH", PERSONA);
    await app.saveWriterSuggestions("rewrite", ["warm", "humor", "tighter", "dry"], session);
    stored.set("rewrite_styles", '["humor","tighter","dry"]');
    controls.answerNext({ path: CONFIG, method: "PATCH", status: 503, times: 2 });
    await app.keepChoice(session, "haptic_enabled", "true");

    app.endSession(session);
    const told = app.settleChoices(session);
    const before = [...stored];
    letGo();
    await pass(5000);
    await told;
    expect(await readServer(session)).toMatchObject({
      theme: "forest",
      haptic_enabled: true,
      rewrite_styles: ["humor", "tighter", "dry"],
    });
    expect([...stored]).toEqual(before);
  });

  test("a pick that is still on its way isn't the next user's", async () => {
    const { stored } = fakeKeyboardSide();
    const { session, signIn } = startServer("leo@kiru.example");
    const app = startApp();
    await app.storeSession(session);
    const letGo = holdCalls("PATCH", PERSONA);
    await app.saveWriterSuggestions("translate", ["tamil"], session);
    app.endSession(session);
    const told = app.settleChoices(session);

    const next = signIn(ASHA);
    await app.storeSession(next);
    await follow(app, next);
    letGo();
    await told;
    await app.settleChoices(next);
    const { translate_languages = [] } = await fetchSelfPersona(next);
    expect(translate_languages).toEqual(["english", "hindi", "portuguese", "tamil"]);
    expect(stored.get("translate_languages")).toBe(JSON.stringify(translate_languages));
    expect((await fetchSelfPersona(session)).translate_languages).toEqual(["tamil"]);
  });
});

test("what was left waiting when the app ended is told, and nobody is asked twice", async () => {
  const { session, controls } = startServer();
  const choices = {
    settings: { theme: "forest" },
    lists: {
      translate: { text: "" },
      rewrite: { text: '["warm","dry"]', picks: { humor: false, dry: true } },
      humanize: { text: '["natural"]' },
    },
  };
  const app_choices_json = JSON.stringify({ of: sessionMark(session), ...choices });
  fakeKeyboardSide({
    user_config_version: "1",
    theme: "forest",
    rewrite_styles: '["warm","dry"]',
    humanize_styles: '["natural"]',
    settings_json: JSON.stringify({ app_choices_json }),
  });

  const app = startApp();
  await app.settleChoices(session);
  await app.settleChoices(session);
  expect(controls.requests().map(({ method, body }) => [method, body])).toEqual([
    ["PATCH", { theme: "forest" }],
    ["GET", ""],
    ["PATCH", { rewrite_styles: ["warm", "tighter", "dry"] }],
  ]);
});

test("what only this phone has decided isn't told, nor what was chosen before it", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, controls } = startServer();
  const app = startApp();
  controls.answerNext({ path: CONFIG, method: "PATCH", status: 503, times: 2 });
  await app.keepChoice(session, "chat_capture_enabled", "false");
  await pass(1000);
  await app.storeHere(session, "chat_capture_enabled", "true");
  await pass(10_000);
  expect(controls.requests()).toHaveLength(1);
  expect(stored.get("chat_capture_enabled")).toBe("true");
});
