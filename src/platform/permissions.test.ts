import { PermissionsAndroid, Platform } from "react-native";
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
