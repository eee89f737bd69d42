import { waitFor } from "@testing-library/react-native";
import { fetchUserConfig } from "../services/configuration/config-client";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import { holdCalls } from "../services/testing";
import { changeSetting, settingChanges } from "./settings";
import { signedInPhone } from "./testing";

function phone() {
  const { session, controls, stored, shell } = signedInPhone("asha@kiru.example");
  shell.config.change({ api_base_url: session.apiBaseUrl, auth_device_key: session.deviceKey });
  const heard = () =>
    controls
      .requests()
      .filter(({ method, status }) => method === "PATCH" && status > 0)
      .map(({ body }) => body);
  return { session, stored, shell, heard, letGo: holdCalls("PATCH", "/api/v1/me/config") };
}

test("of quick changes of one setting the last stays, here and on the server", async () => {
  const { session, stored, shell, heard, letGo } = phone();

  for (const lines of [7, 8, 9]) await changeSetting(shell, "suggest_scan_limit", lines);
  letGo();

  expect(stored.get("suggest_scan_limit")).toBe("9");
  await waitFor(() =>
    expect(heard()).toEqual([7, 9].map((suggest_scan_limit) => ({ suggest_scan_limit }))),
  );
  expect((await fetchUserConfig(session)).data.suggest_scan_limit).toBe(9);
});

test("a setting on its way isn't replaced by what the server knew before", async () => {
  const { session, stored, shell, heard, letGo } = phone();

  await changeSetting(shell, "theme", "forest");
  await refreshUserConfig(session);
  letGo();

  expect(Object.fromEntries(stored)).toMatchObject({ haptic_enabled: "false", theme: "forest" });
  await waitFor(() => expect(heard()).toHaveLength(1));
  expect((await fetchUserConfig(session)).data.theme).toBe("forest");
});

test.each([
  ["onToggleAccessibilityButton", true, { accessibility_button_enabled: true }],
  ["onToggleWriterInference", true, { writer_inference: "on_device" }],
  ["onToggleWriterInference", false, { writer_inference: "api" }],
  ["onChangeScanLimit", 33, { suggest_scan_limit: 20 }],
  ["onChangeAppearance", "system", { appearance: "system" }],
] as const)("%s(%j) sets %j for everyone", async (name, value, setting) => {
  const { session, stored, shell, heard, letGo } = phone();
  letGo();
  const change: (to: never) => void = settingChanges(shell)[name];
  change(value as never);
  await waitFor(() => expect(heard()).toEqual([setting]));
  const [[key, kept]] = Object.entries(setting);
  expect(stored.get(key)).toBe(String(kept));
  expect({ ...shell.config.get(), appearance: shell.appearance.get() }).toMatchObject(setting);
  expect((await fetchUserConfig(session)).data).toMatchObject(setting);
});
