import { render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { NativeModules, Platform } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { pass, press } from "../../ui/testing";
import { GrantGuideStep } from "./GrantGuideStep";

async function show(props: Partial<ComponentProps<typeof GrantGuideStep>>) {
  const phone = fakeKeyboardSide();
  const onGranted = jest.fn();
  render(
    <GrantGuideStep
      grant="enableIme"
      title="Enable it"
      description="Its description"
      demoText="Turn it on."
      onGranted={onGranted}
      {...props}
    />,
  );
  await pass();
  return { ...phone, onGranted };
}

test("a grant is told off once and on once, without another tap", async () => {
  const { module, onGranted } = await show({});
  await pass(2000);
  expect(onGranted.mock.calls).toEqual([[false]]);

  module.isCustomImeEnabled.mockResolvedValue(true);
  await pass(500);
  module.isCustomImeEnabled.mockResolvedValue(false);
  await pass(2000);
  expect(onGranted.mock.calls).toEqual([[false], [true]]);
});

test("the guide to the default keyboard opens the phone's picker by itself", async () => {
  const { module } = await show({ grant: "defaultIme" });
  module.isCustomImeEnabled.mockResolvedValue(true);
  module.showInputMethodPicker.mockReturnValue(new Promise(() => {}));
  await pass(350);
  expect(module.showInputMethodPicker).toHaveBeenCalledTimes(1);

  await press("Opening…");
  expect(module.showInputMethodPicker).toHaveBeenCalledTimes(1);
});

test("whoever leaves that guide at once meets no picker", async () => {
  const { module } = await show({ grant: "defaultIme" });
  await pass(300);
  screen.unmount();
  await pass(1000);
  expect(module.prepareGrantReturn).not.toHaveBeenCalled();
});

test("the guide to accessibility is the consent itself", async () => {
  const { module, stored } = await show({ grant: "accessibility", ctaGrantLabel: "Enable" });
  expect(screen.getByText(/^When you tap Suggest/)).toBeOnTheScreen();
  expect(screen.queryByText("Its description")).toBeNull();

  await press("Enable");
  expect(module.openAccessibilitySettings).toHaveBeenCalledTimes(1);
  expect(stored.get("chat_capture_enabled")).toBe("true");
});

test.each([
  [32, false, 0],
  [33, false, 1],
  [33, true, 0],
])(
  "Android %d, a build from the store: %j, ways past the lock of accessibility: %d",
  async (version, playStore, ways) => {
    jest.spyOn(Platform, "Version", "get").mockReturnValue(version);
    NativeModules.AppConfig = { playStore };
    await show({ grant: "accessibility" });
    expect(screen.queryAllByText(/Allow restricted settings/)).toHaveLength(ways);
    NativeModules.AppConfig = undefined;
  },
);
