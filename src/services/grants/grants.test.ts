import { waitFor } from "@testing-library/react-native";
import { Linking, PermissionsAndroid } from "react-native";
import { comeBack, fakeKeyboardSide } from "../../platform/testing";
import { writeText } from "../shared-store/texts";
import { syncSuggestPlace } from "../writing/suggest-place";
import { ALL_GRANT_KINDS, checkGrants, type GrantKind, requestGrant } from "./grants";

const check = jest.spyOn(PermissionsAndroid, "check");
const request = jest.spyOn(PermissionsAndroid, "request");
const sendIntent = jest.spyOn(Linking, "sendIntent");
const openSettings = jest.spyOn(Linking, "openSettings");

beforeEach(() => {
  jest.clearAllMocks();
  check.mockResolvedValue(false);
});
afterEach(comeBack);

test("each grant is looked up where it is kept", async () => {
  const { module } = fakeKeyboardSide({ full_access_enabled: "true" });
  module.isCustomImeEnabled.mockResolvedValue(true);
  check.mockImplementation(async (name) => name === "android.permission.RECORD_AUDIO");

  expect(await checkGrants(ALL_GRANT_KINDS)).toEqual({
    mic: true,
    location: false,
    enableIme: true,
    defaultIme: false,
    accessibility: false,
    fullAccess: true,
  });
});

test("a place that the app may no longer know is forgotten", async () => {
  const { module, stored } = fakeKeyboardSide({ suggest_place: "Hampi" });

  check.mockResolvedValue(false);
  request.mockResolvedValue("denied");
  expect(await requestGrant("location")).toBe(false);
  await waitFor(() => expect(stored.get("suggest_place")).toBe(""));

  module.setItem.mockClear();
  await syncSuggestPlace();
  expect(module.setItem).not.toHaveBeenCalled();

  request.mockImplementationOnce(async () => {
    check.mockResolvedValue(true);
    return "granted";
  });
  expect(await requestGrant("location")).toBe(true);
  await waitFor(() => expect(module.refreshSuggestPlace).toHaveBeenCalledTimes(1));
});

test("a place that the phone tells when somebody else is in is forgotten", async () => {
  const { module, stored } = fakeKeyboardSide();
  check.mockResolvedValue(true);
  module.refreshSuggestPlace.mockImplementationOnce(async () => {
    await writeText("app_place_agreed", "false");
    stored.set("suggest_place", "Hampi");
    return "Hampi";
  });
  await syncSuggestPlace();
  expect(stored.get("suggest_place")).toBe("");
});

test("a place that can't be worked out takes nothing from the grant", async () => {
  const { module } = fakeKeyboardSide();
  module.refreshSuggestPlace.mockRejectedValue(new Error("no signal"));
  request.mockResolvedValue("granted");
  expect(await requestGrant("location")).toBe(true);
});

test("a keyboard is enabled before it can be picked", async () => {
  const { module } = fakeKeyboardSide();

  await requestGrant("defaultIme");
  expect(sendIntent).toHaveBeenCalledWith("android.settings.INPUT_METHOD_SETTINGS");
  expect(module.prepareGrantReturn).toHaveBeenLastCalledWith("enableIme");
  expect(module.showInputMethodPicker).not.toHaveBeenCalled();

  module.isCustomImeEnabled.mockResolvedValue(true);
  await requestGrant("defaultIme");
  expect(module.prepareGrantReturn).toHaveBeenLastCalledWith("defaultIme");
  expect(module.showInputMethodPicker).toHaveBeenCalledTimes(1);
});

test("a keyboard can be picked, and a place allowed, where the phone never says that it is done", async () => {
  const { module } = fakeKeyboardSide();
  const never = new Promise<never>(() => {});
  module.isCustomImeEnabled.mockResolvedValue(true);
  module.prepareGrantReturn.mockReturnValue(never);
  module.showInputMethodPicker.mockReturnValue(never);
  module.refreshSuggestPlace.mockReturnValue(never);
  request.mockResolvedValue("granted");
  jest.useFakeTimers();
  const asked = Promise.all([requestGrant("defaultIme"), requestGrant("location")]);
  await jest.advanceTimersByTimeAsync(0);
  expect(module.showInputMethodPicker).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  expect(await asked).toEqual([false, true]);
});

test("a phone without a list of keyboards shows the app's own settings", async () => {
  const { module } = fakeKeyboardSide();
  module.prepareGrantReturn.mockRejectedValue(new Error("busy"));
  sendIntent.mockRejectedValueOnce(new Error("unknown page"));

  expect(await requestGrant("fullAccess")).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
});

test.each(["camera", "constructor"] as unknown as GrantKind[])(
  "%s, which is no grant, is off and can't be asked for",
  async (kind) => {
    fakeKeyboardSide();
    expect(await checkGrants([kind])).toEqual({ [kind]: false });
    expect(await requestGrant(kind)).toBe(false);
    expect(sendIntent).not.toHaveBeenCalled();
  },
);

test.each(["mic", "location"] as const)(
  "what the phone never asks for again, like %s, is given in its settings",
  async (kind) => {
    fakeKeyboardSide();
    request.mockResolvedValue("denied");
    expect(await requestGrant(kind)).toBe(false);
    expect(openSettings).not.toHaveBeenCalled();

    request.mockResolvedValue("never_ask_again");
    expect(await requestGrant(kind)).toBe(false);
    expect(openSettings).toHaveBeenCalledTimes(1);
  },
);
