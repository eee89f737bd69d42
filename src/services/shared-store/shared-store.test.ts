import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { fakeKeyboardSide, removeKeyboardSide } from "../../platform/testing";
import { parseSettingsJson, writeSetting } from "./settings-json";
import { DEFAULT_CONFIG } from "./shared-config";
import { readSharedConfig, subscribeChatCapture, writeSuggestScanLimit } from "./shared-store";

test("the whole store is read in one call", async () => {
  const { module } = fakeKeyboardSide({ onboarded: "true", theme: "forest" });

  expect(await readSharedConfig()).toEqual({ ...DEFAULT_CONFIG, onboarded: true, theme: "forest" });
  expect(module.getAll).toHaveBeenCalledTimes(1);
  expect(module.getItem).not.toHaveBeenCalled();
});

test("without the keyboard's side reads are empty and writes are dropped", async () => {
  removeKeyboardSide();

  await setSharedItem("theme", "forest");
  expect(await getSharedItem("theme")).toBe("");
  expect(await readSharedConfig()).toEqual(DEFAULT_CONFIG);
  expect(subscribeChatCapture(() => {})).toBeInstanceOf(Function);
});

test("the scan limit is stored within its bounds", async () => {
  const { stored } = fakeKeyboardSide();
  await writeSuggestScanLimit(33);
  expect(stored.get("suggest_scan_limit")).toBe("20");
});

test("captured chats reach a listener until it stops", () => {
  const { raise } = fakeKeyboardSide();
  const captured = { snapshot_json: "{}", status: "ok", summary: "", at: "", trigger: "suggest" };
  const hear = jest.fn();

  const stop = subscribeChatCapture(hear);
  raise("ChatCaptureResult", captured);
  // Some phones only say that there was one.
  raise("ChatCaptureResult", undefined as never);
  stop();
  raise("ChatCaptureResult", captured);

  const nothing = { snapshot_json: "", status: "", summary: "", at: "", trigger: "" };
  expect(hear.mock.calls).toEqual([[captured], [nothing]]);
});

test("settings written at the same time keep each other, and what was there", async () => {
  const { stored } = fakeKeyboardSide({ settings_json: '{"from_the_keyboard":1}' });

  await Promise.all([
    writeSetting("home_setup_dismissed", true),
    writeSetting("profile_avatar", 3),
  ]);

  expect(JSON.parse(stored.get("settings_json") ?? "")).toEqual({
    from_the_keyboard: 1,
    home_setup_dismissed: true,
    profile_avatar: 3,
  });
});

test.each(["fails", "never ends"])("a write that %s doesn't hold up the next one", async (how) => {
  const { module, stored } = fakeKeyboardSide();
  const failure =
    how === "fails" ? Promise.reject(new Error("full")) : new Promise<never>(() => {});
  module.setItem.mockReturnValueOnce(failure);

  jest.useFakeTimers();
  const first = expect(writeSetting("profile_avatar", 1)).rejects.toThrow();
  const next = writeSetting("profile_avatar", 2);
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  await Promise.all([first, next]);
  expect(stored.get("settings_json")).toBe('{"profile_avatar":2}');
});

test.each(["", "no json", "[1]", "null", "7"])("settings stored as %j count as none", (text) => {
  expect(parseSettingsJson(text)).toEqual({});
});
