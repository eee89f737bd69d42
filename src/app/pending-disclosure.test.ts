import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../platform/testing";
import {
  answerAccessibilityConsent,
  getAccessibilityConsentSnapshot,
} from "../services/grants/accessibility-consent";
import { consumePendingAccessibilityDisclosure } from "./pending-disclosure";

const KEY = "pending_accessibility_disclosure";

test("the keyboard's wish is put once, and a yes leads to the phone's settings", async () => {
  const { module, stored } = fakeKeyboardSide({ [KEY]: "true" });

  consumePendingAccessibilityDisclosure();
  consumePendingAccessibilityDisclosure();
  await waitFor(() => expect(getAccessibilityConsentSnapshot()).toBe(true));
  expect(stored.get(KEY)).toBe("");
  expect(module.openAccessibilitySettings).not.toHaveBeenCalled();

  answerAccessibilityConsent(true);
  await waitFor(() => expect(module.openAccessibilitySettings).toHaveBeenCalledTimes(1));
  expect(stored.get("chat_capture_enabled")).toBe("true");
  expect(module.getItem.mock.calls.filter(([key]) => key === KEY)).toHaveLength(1);
});

test("any other text is no wish", async () => {
  const { module, stored } = fakeKeyboardSide({ [KEY]: "TRUE" });
  consumePendingAccessibilityDisclosure();
  await waitFor(() => expect(module.getItem).toHaveBeenCalled());
  expect(getAccessibilityConsentSnapshot()).toBe(false);
  expect(stored.get(KEY)).toBe("TRUE");
});
