import { act, renderHook } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../../services/http/ended-sessions";
import { readSharedConfig } from "../../services/shared-store/shared-store";
import { readProfileAvatar, writeProfileAvatar } from "./profile-avatar";
import { chooseAvatar, useProfileAvatar } from "./use-profile-avatar";

test.each(["", "[]", "null", "{", '{"profile_avatar":"2"}', '{"profile_avatar":5}'])(
  "%j leaves the first face",
  async (text) => {
    fakeKeyboardSide({ settings_json: text });
    expect(await readProfileAvatar()).toBe(1);
  },
);

test("the chosen face is kept beside the other settings", async () => {
  const { stored } = fakeKeyboardSide({
    settings_json: '{"home_setup_dismissed":true,"profile_avatar":2}',
  });
  await writeProfileAvatar(3);
  expect(await readProfileAvatar()).toBe(3);
  expect(JSON.parse(stored.get("settings_json") ?? "")).toEqual({
    home_setup_dismissed: true,
    profile_avatar: 3,
  });
});

test("the face that was chosen last shows from the first drawing on, for its user", async () => {
  const settings_json = '{"profile_avatar":2}';
  const { stored } = fakeKeyboardSide({ settings_json, auth_device_key: "asha's" });
  const drawn: number[] = [];
  const open = () => renderHook(() => drawn.push(useProfileAvatar().avatar));
  await readSharedConfig();
  const { unmount } = open();
  act(() => chooseAvatar(3));
  unmount();
  open();
  await act(async () => {});
  expect([...new Set(drawn)]).toEqual([2, 3]);

  drawn.length = 0;
  stored.clear();
  act(() => endSession({ apiBaseUrl: "", deviceKey: "asha's" }));
  open();
  await act(async () => {});
  expect([...new Set(drawn)]).toEqual([1]);
});
