import { Linking, PermissionsAndroid } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { currentWhere } from "./current-where";

const QUESTION = "restaurants near me";

const request = jest.spyOn(PermissionsAndroid, "request");
const check = jest.spyOn(PermissionsAndroid, "check");

beforeEach(() => {
  jest.useFakeTimers();
  check.mockReset().mockResolvedValue(false);
  request.mockReset().mockImplementation(async () => {
    check.mockResolvedValue(true);
    return "granted";
  });
});
afterEach(() => jest.useRealTimers());

test("every message carries the place that is known, which is renewed for the next one", async () => {
  const { module } = fakeKeyboardSide({ suggest_place: ` Indiranagar,\n${"x".repeat(120)}` });
  check.mockResolvedValue(true);
  expect(await currentWhere("hello")).toEqual({ place: `Indiranagar, ${"x".repeat(67)}` });
  expect(module.refreshSuggestPlace).toHaveBeenCalledTimes(1);
  expect(request).not.toHaveBeenCalled();
});

test("a place that was taken back in the phone's settings goes with no message", async () => {
  const { module } = fakeKeyboardSide({ suggest_place: "Indiranagar" });
  expect(await currentWhere("hello")).toEqual({});
  expect(module.refreshSuggestPlace).not.toHaveBeenCalled();
});

test("only a question about what is near asks for the place", async () => {
  const { module, stored } = fakeKeyboardSide();
  expect(await currentWhere("hello")).toEqual({});
  expect(request).not.toHaveBeenCalled();

  module.refreshSuggestPlace.mockImplementation(async () => {
    stored.set("suggest_place", "Indiranagar");
    return "Indiranagar";
  });
  expect(await currentWhere(QUESTION)).toEqual({ place: "Indiranagar" });
});

test.each(["denied", "never_ask_again"] as const)(
  "a message goes without a place when that is %s",
  async (refusal) => {
    const { module } = fakeKeyboardSide();
    const openSettings = jest.spyOn(Linking, "openSettings");
    request.mockResolvedValue(refusal);
    expect(await currentWhere(QUESTION)).toEqual({});
    expect(openSettings).not.toHaveBeenCalled();
    expect(module.refreshSuggestPlace).not.toHaveBeenCalled();
  },
);

test("a message waits six seconds for a place", async () => {
  const { module } = fakeKeyboardSide();
  module.refreshSuggestPlace.mockReturnValue(new Promise(() => {}));
  const where = currentWhere(QUESTION);
  await jest.advanceTimersByTimeAsync(5900);
  const early = await Promise.race([where, "waits"]);
  await jest.advanceTimersByTimeAsync(100);
  expect([early, await where]).toEqual(["waits", {}]);
});

test("a phone that fails has no place", async () => {
  const { module } = fakeKeyboardSide();
  module.getItem.mockRejectedValue(new Error("busy"));
  request.mockRejectedValue(new Error("busy"));
  const where = currentWhere(QUESTION);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await where).toEqual({});
});
