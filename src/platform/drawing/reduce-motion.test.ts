import type { AccessibilityInfo } from "react-native";

jest.mock("react-native", () => ({
  AccessibilityInfo: { isReduceMotionEnabled: jest.fn(), addEventListener: jest.fn() },
}));

type Phone = jest.Mocked<typeof AccessibilityInfo>;

/** Loads the module on a phone that gives this answer; tells how to change the setting. */
function start(answer: Promise<boolean>) {
  jest.resetModules();
  const phone = jest.requireMock<{ AccessibilityInfo: Phone }>("react-native").AccessibilityInfo;
  phone.isReduceMotionEnabled.mockReturnValue(answer);
  const { reduceMotion } = jest.requireActual<typeof import("./reduce-motion")>("./reduce-motion");
  const change = phone.addEventListener.mock.calls[0]?.[1] as unknown as (on: boolean) => void;
  return { reduceMotion, change };
}

test("follows the system's answer and each later change", async () => {
  const { reduceMotion, change } = start(Promise.resolve(true));
  expect(reduceMotion.get()).toBe(false);
  await Promise.resolve();
  expect(reduceMotion.get()).toBe(true);
  change(false);
  expect(reduceMotion.get()).toBe(false);
});

test("a change outlives the late answer to the first question", async () => {
  const { reduceMotion, change } = start(Promise.resolve(false));
  change(true);
  await Promise.resolve();
  expect(reduceMotion.get()).toBe(true);
});
