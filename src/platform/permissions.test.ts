import { NativeModules, PermissionsAndroid, Platform } from "react-native";
import { askPermission, askPermissions, hasPermission } from "./permissions";

const version = jest.spyOn(Platform, "Version", "get");
const check = jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);
const request = jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");

test("notices need no permission before Android 13", async () => {
  version.mockReturnValue(32);
  expect(await hasPermission("notifications")).toBe(true);
  expect(await askPermission("notifications")).toBe("granted");
  expect(request).not.toHaveBeenCalled();

  version.mockReturnValue(33);
  expect(await hasPermission("notifications")).toBe(false);
  expect(await askPermission("notifications")).toBe("denied");
  expect(check).toHaveBeenCalledWith("android.permission.POST_NOTIFICATIONS");
});

test("a joint request answers for each permission by its own name", async () => {
  jest.spyOn(PermissionsAndroid, "requestMultiple").mockResolvedValue({
    "android.permission.CAMERA": "granted",
    "android.permission.RECORD_AUDIO": "never_ask_again",
  } as never);
  expect(await askPermissions(["camera", "microphone"])).toEqual({
    camera: "granted",
    microphone: "never_ask_again",
  });
});

test.each([
  ["the first refusal", false, 0, "denied", "denied"],
  ["the second refusal, however quick", true, 300, "never_ask_again", "never_ask_again"],
  ["a first question that is waved away", false, 1500, "never_ask_again", "never_ask_again"],
  ["no question at all", false, 300, "never_ask_again", "not_asked"],
] as const)("%s is told apart", async (_, refusedOnce, tookMs, answer, told) => {
  jest.useFakeTimers();
  const explains = jest.fn(async () => refusedOnce);
  NativeModules.PermissionsAndroid = { shouldShowRequestPermissionRationale: explains };
  request.mockImplementationOnce(async () => {
    jest.advanceTimersByTime(tookMs);
    return answer;
  });
  expect(await askPermission("microphone")).toBe(told);
  expect(explains).toHaveBeenCalledWith("android.permission.RECORD_AUDIO");
  jest.useRealTimers();
});
