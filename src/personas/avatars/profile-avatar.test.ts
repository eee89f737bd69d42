import { fakeKeyboardSide } from "../../platform/testing";
import { readProfileAvatar, writeProfileAvatar } from "./profile-avatar";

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
