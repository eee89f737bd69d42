import { PermissionsAndroid } from "react-native";
import { askCamera, askFightMedia, followCameraGrant } from "./fight-media";

const CAMERA = "android.permission.CAMERA";
const granted = new Set<string>();

const check = jest.spyOn(PermissionsAndroid, "check");
const request = jest.spyOn(PermissionsAndroid, "request");
const requestMultiple = jest.spyOn(PermissionsAndroid, "requestMultiple");

beforeEach(() => {
  granted.clear();
  jest.clearAllMocks();
  check.mockImplementation(async (name) => granted.has(name));
  request.mockImplementation(async (name) => {
    granted.add(name);
    return "granted";
  });
});

test("two who ask at once share one question, and a given camera needs none", async () => {
  expect(await Promise.all([askCamera(), askCamera()])).toEqual([true, true]);
  expect(request).toHaveBeenCalledTimes(1);
  expect(request).toHaveBeenCalledWith(CAMERA);

  expect(await askCamera()).toBe(true);
  expect(request).toHaveBeenCalledTimes(1);
});

test("a refusal for good counts as a refusal", async () => {
  requestMultiple.mockResolvedValue({
    [CAMERA]: "granted",
    "android.permission.RECORD_AUDIO": "never_ask_again",
  } as never);
  expect(await askFightMedia()).toEqual({ camera: true, mic: false });
});

test("a phone that can't tell counts as no grant", async () => {
  check.mockRejectedValue(new Error("busy"));
  request.mockRejectedValue(new Error("busy"));
  expect(await askCamera()).toBe(false);
});

test("a follower hears every reading until it stops", async () => {
  const hear = jest.fn();
  const stop = followCameraGrant(hear);
  await Promise.resolve().then(() => {});
  await askCamera();
  expect(hear.mock.calls).toContainEqual([true]);

  stop();
  const heard = hear.mock.calls.length;
  await askCamera();
  expect(hear).toHaveBeenCalledTimes(heard);
});
