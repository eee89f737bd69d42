import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../http/ended-sessions";
import { keepChoice, settleChoices } from "../shared-store/choices";
import { holdCalls, startServer } from "../testing";
import { patchUserConfig } from "./config-client";
import { DEFAULT_USER_CONFIG_DATA } from "./user-config-record";
import { refreshUserConfig, syncUserConfigPatch } from "./user-config-refresh";

const UNCHANGED = { envelope: null, updated: false, sharedPatch: null };

test("settings changed on another device reach the keyboard and the shell", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "7", theme: "ink" });
  const { session } = startServer();
  await patchUserConfig(session, {
    theme: "forest",
    suggest_place: "Hampi",
    chat_capture_enabled: true,
  });

  const { envelope, updated, sharedPatch } = await refreshUserConfig(session);

  expect(updated).toBe(true);
  // One that the server doesn't know would stay on the phone where it was set.
  const told = Object.keys(envelope?.data ?? {}).sort();
  expect(told).toEqual(Object.keys(DEFAULT_USER_CONFIG_DATA).sort());
  expect(sharedPatch).toMatchObject({ theme: "forest", suggest_scan_limit: 5 });
  expect(sharedPatch).not.toHaveProperty("suggest_place");
  // Nobody has agreed to that on this phone.
  expect(sharedPatch).not.toHaveProperty("chat_capture_enabled");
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
  expect(await refreshUserConfig(session)).toEqual(UNCHANGED);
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
  expect(await refreshUserConfig(session)).toEqual(UNCHANGED);
  expect(stored.has("user_config_version")).toBe(false);
  expect((await refreshUserConfig(session)).updated).toBe(true);
});

test.each([{ text: "<html>Sign in to the Wi-Fi</html>" }, { status: 204 }])(
  "settings stay when %j comes in the server's place",
  async (answer) => {
    const { stored } = fakeKeyboardSide({ user_config_version: "7", theme: "forest" });
    const { session, controls } = startServer();
    for (const path of ["/api/v1/me/config", "/api/v1/me/config/version"]) {
      controls.answerNext({ path, ...answer });
      expect(await refreshUserConfig(session)).toEqual(UNCHANGED);
    }
    expect(stored.get("theme")).toBe("forest");
  },
);

test("the user's own change isn't fetched back", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1" });
  const { session, controls } = startServer();

  syncUserConfigPatch(session, { haptic_enabled: true });
  await waitFor(() => expect(stored.get("user_config_version")).toBe("2"));
  expect(await refreshUserConfig(session)).toEqual(UNCHANGED);

  const sent = controls.requests().length;
  syncUserConfigPatch({ ...session, deviceKey: "" }, { haptic_enabled: false });
  expect(controls.requests()).toHaveLength(sent);
});
