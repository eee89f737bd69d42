import { AccessibilityInfo, AppState } from "react-native";
import { announce } from "./announce";

test("nothing is spoken into another app", () => {
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  Object.assign(AppState, { currentState: "background" });
  announce("A private answer");
  Object.assign(AppState, { currentState: "active" });
  announce("2 found");
  expect(spoken.mock.calls).toEqual([["2 found"]]);
});
