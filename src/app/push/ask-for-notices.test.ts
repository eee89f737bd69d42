import * as reactNative from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";

const { Alert, NativeModules, PermissionsAndroid } = reactNative;
const DAY_MS = 24 * 60 * 60 * 1000;

/** The app as it starts: nothing is left of what an earlier run had in mind. */
function startApp() {
  let app: typeof import("./ask-for-notices") | undefined;
  jest.isolateModules(() => {
    jest.doMock("react-native", () => reactNative);
    app = jest.requireActual("./ask-for-notices");
  });
  return app;
}

test("who wants no notices is left in peace for a week, however often the app starts", async () => {
  fakeKeyboardSide();
  const asked: string[] = [];
  let hasRefused = false;
  jest.spyOn(PermissionsAndroid, "request").mockImplementation(async () => {
    asked.push("Android");
    hasRefused = true;
    return "denied";
  });
  jest.spyOn(Alert, "alert").mockImplementation((title, _message, buttons) => {
    asked.push(title);
    buttons?.find(({ text }) => text === "Not now")?.onPress?.();
  });
  NativeModules.PermissionsAndroid = {
    shouldShowRequestPermissionRationale: async () => hasRefused,
  };

  const now = jest.spyOn(Date, "now");
  const days: Record<number, string[]> = {};
  // In the end the phone's clock is set back.
  for (const day of [0, 1, 6, 8, 9, 14, 16, -20, -19]) {
    now.mockReturnValue(Date.UTC(2026, 2, 1) + day * DAY_MS);
    await startApp()?.askForNotices({ apiBaseUrl: "", deviceKey: "asha" });
    if (asked.length > 0) days[day] = asked.splice(0);
  }
  expect(days).toEqual({
    0: ["Android"],
    8: ["Room notices"],
    16: ["Room notices"],
    [-20]: ["Room notices"],
  });
});
