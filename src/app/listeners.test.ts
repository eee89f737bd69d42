import { waitFor } from "@testing-library/react-native";
import { AppState, NativeModules, PermissionsAndroid } from "react-native";
import { keyboardHeight } from "../platform/keyboard";
import { comeBack, fakeKeyboardSide } from "../platform/testing";
import { revokeDeviceKey } from "../services/account/account-client";
import { storeSession } from "../services/account/signed-in";
import { DEFAULT_APP_CONFIG } from "../services/configuration/app-config-record";
import { patchUserConfig } from "../services/configuration/config-client";
import { listFinds } from "../services/finds/finds-client";
import { startServer } from "../services/testing";
import {
  dismissUpdate,
  getUpdateStatus,
  isUpdatePromptVisible,
} from "../services/updates/update-status";
import { createShell } from "./create-shell";
import { startListeners } from "./listeners";
import { finishLogin } from "./session";
import { storedSession } from "./shell";
import { startShell } from "./startup";
import { GRANTS_DISMISSED, signedInPhone } from "./testing";

const MANIFEST = "/download/version.json";

test("an update that was put off comes back when the app can't be used without it", async () => {
  NativeModules.AppUpdate = { versionName: "1.9", versionCode: 7 };
  fakeKeyboardSide();
  const { controls } = startServer();
  controls.answerNext({ path: MANIFEST, body: { versionCode: 8 }, times: 9 });
  const shell = createShell();
  const stop = startListeners(shell);
  shell.ready.set(true);

  await waitFor(() => expect(getUpdateStatus().kind).toBe("available"));
  dismissUpdate();
  await comeBack();

  const data = { ...DEFAULT_APP_CONFIG.data, min_app_version: "2.0" };
  shell.appConfig.set({ version: 2, data });
  expect(isUpdatePromptVisible()).toBe(false);
  await comeBack();
  await waitFor(() => expect(isUpdatePromptVisible()).toBe(true));
  expect(controls.requests().filter(({ path }) => path === MANIFEST)).toHaveLength(2);
  stop();
});

test("an update that was put off is offered at the next start of the app, in the same process too", async () => {
  NativeModules.AppUpdate = { versionName: "1.9", versionCode: 7 };
  fakeKeyboardSide();
  const { controls } = startServer();
  controls.answerNext({ path: MANIFEST, body: { versionCode: 8 }, times: 2 });
  const start = () => {
    const shell = createShell();
    const stop = startListeners(shell);
    shell.ready.set(true);
    return stop;
  };
  const stopFirst = start();
  await waitFor(() => expect(isUpdatePromptVisible()).toBe(true));
  dismissUpdate();
  expect(isUpdatePromptVisible()).toBe(false);
  stopFirst();

  const stopSecond = start();
  await waitFor(() => expect(isUpdatePromptVisible()).toBe(true));
  stopSecond();
});

test("a keyboard that was up when the app was closed takes no room at the next start", () => {
  fakeKeyboardSide();
  const stop = startListeners(createShell());
  keyboardHeight.set(300);
  stop();
  expect(keyboardHeight.get()).toBe(0);
});

test("a place that was taken away in the phone's settings is forgotten at the next start", async () => {
  const { shell, stored } = signedInPhone("asha@kiru.example", {
    ...GRANTS_DISMISSED,
    suggest_place: "Indiranagar",
  });
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);
  const stop = startListeners(shell);
  await startShell(shell, new AbortController().signal);
  await waitFor(() => expect(stored.get("suggest_place")).toBe(""));
  stop();
  await shell.drainShares();
});

test("who logs in after a store that gave no answer sees the settings that the keyboard has", async () => {
  const { shell, session } = signedInPhone("asha@kiru.example", {
    auth_device_key: "",
    haptic_enabled: "true",
  });
  await patchUserConfig(session, { haptic_enabled: true });
  const stop = startListeners(shell);
  shell.ready.set(true);

  await storeSession(session);
  await finishLogin(shell, session);
  await comeBack();
  await waitFor(() => expect(shell.config.get().haptic_enabled).toBe(true));
  stop();
  await shell.drainShares();
});

test("a return shows what was set on another phone, and leads who was put out to the login", async () => {
  const { shell, controls } = signedInPhone("asha@kiru.example", GRANTS_DISMISSED);
  const stop = startListeners(shell);
  await startShell(shell, new AbortController().signal);
  const session = storedSession(shell.config.get());

  const isOn = shell.config.get().haptic_enabled;
  const otherPhone = { ...session, deviceKey: controls.signIn("asha@kiru.example") };
  await patchUserConfig(otherPhone, { haptic_enabled: !isOn });
  await comeBack();
  await waitFor(() => expect(shell.config.get().haptic_enabled).toBe(!isOn));

  await revokeDeviceKey(session);
  await comeBack();
  // Only once the server has said so for some seconds.
  await waitFor(
    () => expect(shell.navigation.get().overlay).toEqual({ kind: "login", isPutOut: true }),
    { timeout: 10_000 },
  );
  stop();
});

test("without a return too, what failed for want of a network is done once there is one", async () => {
  const share = { text: "Oolong", url: "", source_app: "", image_b64: "" };
  const phone = signedInPhone("asha@kiru.example", GRANTS_DISMISSED);
  const { shell, stored } = phone;
  stored.set("pending_finds", JSON.stringify([share]));
  Object.assign(AppState, { currentState: "active" });
  const network = jest.mocked(globalThis.fetch);
  const online = network.getMockImplementation();
  network.mockRejectedValue(new TypeError("Network request failed"));
  const stop = startListeners(shell);
  await startShell(shell, new AbortController().signal);
  await shell.drainShares();
  expect(stored.get("pending_finds")).not.toBe("");

  network.mockImplementation(online);
  const session = storedSession(shell.config.get());
  await waitFor(
    async () => expect((await listFinds(session)).items[0]).toMatchObject({ text: "Oolong" }),
    { timeout: 5000 },
  );
  stop();
  await shell.drainShares();
});
