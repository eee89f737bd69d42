import { waitFor } from "@testing-library/react-native";
import type { LocalServer } from "../../../server/controls.types";
import { fakeKeyboardSide } from "../../platform/testing";
import { pass } from "../../ui/testing";
import { endSession } from "../http/ended-sessions";
import { keepChoice, settleChoices } from "../shared-store/choices";
import { onChosenElsewhere } from "../shared-store/known-choices";
import type { Texts } from "../shared-store/shared-config";
import { holdCalls, startServer } from "../testing";
import { fetchUserConfig, patchUserConfig } from "./config-client";
import { DEFAULT_USER_CONFIG_DATA } from "./user-config-record";
import { refreshUserConfig, syncUserConfigPatch } from "./user-config-refresh";

/** How often the server was asked for all settings. */
const fetches = ({ requests }: LocalServer["controls"]) =>
  requests().filter(({ method, path }) => method === "GET" && path === "/api/v1/me/config").length;

test("settings changed on another device reach the keyboard and the shell", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "7", theme: "ink" });
  const { session, controls } = startServer();
  await patchUserConfig(session, {
    theme: "forest",
    suggest_place: "Hampi",
    chat_capture_enabled: true,
  });

  const heard: Texts = {};
  const stop = onChosenElsewhere((texts) => Object.assign(heard, texts));
  await refreshUserConfig(session);
  stop();

  expect(heard).toMatchObject({ theme: "forest", suggest_scan_limit: "5" });
  // Nobody has agreed to that on this phone.
  expect(heard).not.toHaveProperty("chat_capture_enabled");
  expect(stored.has("chat_capture_enabled")).toBe(false);
  expect(Object.fromEntries(stored)).toMatchObject({
    appearance: "night",
    theme: "forest",
    haptic_enabled: "false",
    sound_enabled: "false",
    popup_enabled: "false",
    suggest_enabled: "true",
    suggest_scan_limit: "5",
    suggest_place: "Hampi",
    accessibility_button_enabled: "false",
    writer_inference: "api",
    user_config_version: "2",
  });
  await refreshUserConfig(session);
  expect(fetches(controls)).toBe(1);

  // One that the server doesn't know would stay on the phone where it was set.
  const told = Object.keys((await fetchUserConfig(session)).data).sort();
  expect(told).toEqual(Object.keys(DEFAULT_USER_CONFIG_DATA).sort());
});

test("what an answer doesn't name stays", async () => {
  const own = { writer_inference: "on_device", suggest_enabled: "false", suggest_place: "Hampi" };
  const { stored } = fakeKeyboardSide({ user_config_version: "7", ...own });
  const { session, controls } = startServer();
  controls.answerNext({ path: "/api/v1/me/config", body: { version: 9 } });
  await refreshUserConfig(session);
  expect(Object.fromEntries(stored)).toMatchObject({ user_config_version: "7", ...own });

  // The server has never heard of the place.
  await patchUserConfig(session, { theme: "forest" });
  await refreshUserConfig(session);
  expect(Object.fromEntries(stored)).toMatchObject({ theme: "forest", suggest_place: "Hampi" });
});

test("a setting changed on another device arrives with the next change here", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1" });
  const { session, controls } = startServer();
  await patchUserConfig(session, { theme: "forest" });

  await keepChoice(session, "haptic_enabled", "true");
  await settleChoices(session);
  expect(stored.get("theme")).toBe("forest");
  expect(stored.get("haptic_enabled")).toBe("true");
  expect(stored.get("user_config_version")).toBe("3");

  const sent = controls.requests().length;
  await keepChoice(session, "theme", "neon");
  await settleChoices(session);
  expect(stored.get("user_config_version")).toBe("4");
  expect(controls.requests()).toHaveLength(sent + 1);
});

test.each(["GET", "PATCH"])("an answer to %s after the sign-out stores nothing", async (method) => {
  const { stored } = fakeKeyboardSide({ theme: "neon" });
  const { session } = startServer();
  const letGo = holdCalls(method, "/api/v1/me/config");
  const late =
    method === "GET"
      ? refreshUserConfig(session)
      : syncUserConfigPatch(session, { theme: "forest" });
  endSession(session);
  letGo();
  await late;
  expect([...stored]).toEqual([["theme", "neon"]]);
});

test("settings that were stored only in part are fetched again", async () => {
  const { module, stored } = fakeKeyboardSide();
  const { session } = startServer();

  module.setItem.mockResolvedValueOnce().mockRejectedValueOnce(new Error("full"));
  await refreshUserConfig(session);
  expect(stored.has("user_config_version")).toBe(false);
  await refreshUserConfig(session);
  expect(stored.get("user_config_version")).toBe("1");
});

test.each([{ text: "<html>Sign in to the Wi-Fi</html>" }, { status: 204 }])(
  "settings stay when %j comes in the server's place",
  async (answer) => {
    const { stored } = fakeKeyboardSide({ user_config_version: "7", theme: "forest" });
    const { session, controls } = startServer();
    for (const path of ["/api/v1/me/config", "/api/v1/me/config/version"]) {
      controls.answerNext({ path, ...answer });
      void refreshUserConfig(session);
      await pass(1000);
    }
    expect([...stored]).toEqual([
      ["user_config_version", "7"],
      ["theme", "forest"],
    ]);
    // It is asked for until the server itself answers.
    await pass(1000);
    expect(stored.get("theme")).toBe("ink");
  },
);

test("the user's own change isn't fetched back", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1" });
  const { session, controls } = startServer();

  syncUserConfigPatch(session, { haptic_enabled: true });
  await waitFor(() => expect(stored.get("user_config_version")).toBe("2"));
  await refreshUserConfig(session);
  expect(fetches(controls)).toBe(0);

  const sent = controls.requests().length;
  syncUserConfigPatch({ ...session, deviceKey: "" }, { haptic_enabled: false });
  expect(controls.requests()).toHaveLength(sent);
});
