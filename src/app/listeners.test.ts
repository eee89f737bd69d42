import { waitFor } from "@testing-library/react-native";
import { AppState, NativeModules, PermissionsAndroid } from "react-native";
import { keyboardHeight } from "../platform/keyboard";
import { fakeKeyboardSide } from "../platform/testing";
import { DEFAULT_APP_CONFIG } from "../services/configuration/app-config-record";
import { startServer } from "../services/testing";
import {
  dismissUpdate,
  getUpdateStatus,
  isUpdatePromptVisible,
} from "../services/updates/update-status";
import { createShell } from "./create-shell";
import { startListeners } from "./listeners";
import { startShell } from "./startup";
import { GRANTS_DISMISSED, signedInPhone } from "./testing";

const MANIFEST = "/download/version.json";

test("an update that was put off comes back when the app can't be used without it", async () => {
  NativeModules.AppUpdate = { versionName: "1.9", versionCode: 7 };
  fakeKeyboardSide();
  const { controls } = startServer();
  controls.answerNext({ path: MANIFEST, body: { versionCode: 8 }, times: 9 });
  const hearing = jest.spyOn(AppState, "addEventListener");
  const comeBack = () => {
    for (const [event, hear] of hearing.mock.calls) if (event === "change") hear("active");
  };
  const shell = createShell();
  const stop = startListeners(shell);
  shell.ready.set(true);

  await waitFor(() => expect(getUpdateStatus().kind).toBe("available"));
  dismissUpdate();
  comeBack();

  const data = { ...DEFAULT_APP_CONFIG.data, min_app_version: "2.0" };
  shell.appConfig.set({ version: 2, data });
  expect(isUpdatePromptVisible()).toBe(false);
  comeBack();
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
