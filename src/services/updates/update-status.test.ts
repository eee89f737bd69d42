import { waitFor } from "@testing-library/react-native";
import { AppState, NativeModules } from "react-native";
import { downloadPackage, installPackage } from "../../platform/app-life/app-update";
import type { createListeners } from "../../platform/store";
import { startServer } from "../testing";
import {
  acceptUpdate,
  checkForUpdate,
  dismissUpdate,
  getUpdateStatus,
  isUpdatePromptVisible,
  subscribeUpdateStatus,
  type UpdateStatus,
} from "./update-status";

jest.mock("../../platform/app-life/app-update", () => ({
  installedVersionCode: () => 7,
  downloadPackage: jest.fn(async () => "/cache/update.apk"),
  installPackage: jest.fn(),
}));
jest.mock("../../platform/app-life/app-state", () => {
  const returns = jest.requireActual("../../platform/store").createListeners();
  return { returns, onAppActive: returns.subscribe };
});
const { returns } = jest.requireMock<{ returns: ReturnType<typeof createListeners<boolean>> }>(
  "../../platform/app-life/app-state",
);
const download = jest.mocked(downloadPackage);

const MANIFEST = "/download/version.json";
const newer = { versionCode: 8, apkUrl: "https://kiru.example/8.apk", whatsNew: " Faster. " };
const offer = {
  kind: "available",
  whatsNew: "Faster.",
  forceUpdate: false,
  snoozed: false,
  hasFailed: false,
};

const { controls } = startServer();
const publish = (build: object) => controls.answerNext({ path: MANIFEST, body: build, times: 9 });

beforeEach(async () => {
  controls.reset();
  download.mockClear();
  dismissUpdate();
  controls.answerNext({ path: MANIFEST, body: { versionCode: 7 } });
  await checkForUpdate({ silent: false });
});

test.each([
  [{ body: { versionCode: 7 } }, "idle", { kind: "current" }],
  [{ status: 500, text: "<html>" }, "idle", { kind: "error", message: "update failed" }],
  [{ text: "<html>" }, "idle", { kind: "error", message: "update failed" }],
  [{ body: newer }, "available", offer],
])("a check answered with %j is %j when silent, else %j", async (answer, silent, loud) => {
  controls.answerNext({ path: MANIFEST, ...answer });
  const checking = checkForUpdate();
  expect(getUpdateStatus().kind).toBe("checking");
  await checking;
  expect(getUpdateStatus().kind).toBe(silent);

  controls.answerNext({ path: MANIFEST, ...answer });
  await checkForUpdate({ silent: false });
  expect(getUpdateStatus()).toEqual(loud);
});

test("an offer that was put off waits for a check by the user", async () => {
  publish(newer);
  await checkForUpdate();
  expect(isUpdatePromptVisible()).toBe(true);
  dismissUpdate();
  await checkForUpdate();
  expect(getUpdateStatus()).toEqual({ ...offer, snoozed: true });
  expect(isUpdatePromptVisible()).toBe(false);
  await checkForUpdate({ silent: false });
  expect(getUpdateStatus()).toEqual(offer);
});

test("an accepted build is fetched and installed, or offered again", async () => {
  publish(newer);
  await checkForUpdate();
  const seen: UpdateStatus[] = [];
  const stop = subscribeUpdateStatus((status) => seen.push(status));
  download.mockImplementationOnce(async (_, onProgress) => {
    for (const percent of [Number.NaN, -3, 42.7, 150]) onProgress(percent);
    return "/cache/8.apk";
  });
  jest.mocked(installPackage).mockReturnValueOnce(new Promise(() => {}));

  acceptUpdate();
  acceptUpdate();
  await waitFor(() => expect(installPackage).toHaveBeenCalledWith("/cache/8.apk"));
  stop();
  expect(download).toHaveBeenCalledTimes(1);
  expect(download).toHaveBeenCalledWith(
    expect.objectContaining({ apkUrl: newer.apkUrl }),
    expect.anything(),
  );
  expect(seen.map((status) => ("progress" in status ? status.progress : status.kind))).toEqual([
    ...["available", 0, 0, 0, 42, 100, 100],
  ]);

  // The system's installer covers the app, and the user says no.
  returns.tell(false);
  expect(getUpdateStatus().kind).toBe("downloading");
  returns.tell(true);
  await waitFor(() => expect(getUpdateStatus()).toEqual(offer));
});

test("a build that has come while the user was elsewhere is installed on their return", async () => {
  publish(newer);
  await checkForUpdate();
  jest.mocked(installPackage).mockClear();
  Object.assign(AppState, { currentState: "background" });
  acceptUpdate();
  await waitFor(() => expect(getUpdateStatus()).toMatchObject({ progress: 100 }));
  expect(installPackage).not.toHaveBeenCalled();
  Object.assign(AppState, { currentState: "active" });
  returns.tell(true);
  await waitFor(() => expect(installPackage).toHaveBeenCalledTimes(1));
  expect(getUpdateStatus().kind).toBe("downloading");
});

test("a download that breaks off is offered again, and says so", async () => {
  publish(newer);
  await checkForUpdate();
  download.mockRejectedValueOnce(new Error("Connection lost"));
  acceptUpdate();
  await waitFor(() => expect(getUpdateStatus()).toEqual({ ...offer, hasFailed: true }));
  acceptUpdate();
  await waitFor(() => expect(installPackage).toHaveBeenCalled());
});

test("a silent check that fails takes away neither an offer nor its download", async () => {
  publish(newer);
  await checkForUpdate();
  controls.reset();
  const lost = { path: MANIFEST, status: 503, delayMs: 5 };
  controls.answerNext({ ...lost, times: 2 });
  await checkForUpdate();
  expect(getUpdateStatus()).toEqual(offer);

  download.mockReturnValueOnce(new Promise(() => {}));
  const checking = checkForUpdate();
  acceptUpdate();
  await checking;
  expect(getUpdateStatus().kind).toBe("downloading");
});

test("nobody is asked about a build that everybody must have", async () => {
  publish({ ...newer, forceUpdate: true });
  let finish = (_path: string) => {};
  download.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        finish = resolve;
      }),
  );
  const updating = checkForUpdate();
  await waitFor(() =>
    expect(getUpdateStatus()).toEqual({
      kind: "downloading",
      progress: 0,
      forceUpdate: true,
      whatsNew: "Faster.",
    }),
  );
  await checkForUpdate();
  expect(download).toHaveBeenCalledTimes(1);
  finish("/cache/8.apk");
  await updating;
});

test("a build from the app store leaves updates to the store", async () => {
  NativeModules.AppConfig = { playStore: true };
  publish(newer);
  const before = getUpdateStatus();
  await checkForUpdate({ silent: false });
  expect(getUpdateStatus()).toBe(before);
  NativeModules.AppConfig = undefined;
});
