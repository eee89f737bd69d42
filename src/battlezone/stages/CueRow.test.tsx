import { act, render } from "@testing-library/react-native";
import { AccessibilityInfo, NativeModules } from "react-native";
import { CueRow } from "./CueRow";

test("a screen reader doesn't repeat what the coach says aloud", () => {
  jest.useFakeTimers();
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  const tellTwo = () => {
    const cue = { isGood: true, hasLamp: false };
    const { rerender, unmount } = render(<CueRow {...cue} text="Fight started" isVoiced />);
    act(() => jest.advanceTimersByTime(1000));
    rerender(<CueRow {...cue} text="Squats count." />);
    act(() => jest.advanceTimersByTime(1000));
    unmount();
    return spoken.mock.calls.splice(0).flat();
  };
  expect(tellTwo()).toEqual(["Fight started", "Squats count."]);
  NativeModules.BattleZoneSpeak = { say() {} };
  expect(tellTwo()).toEqual(["Squats count."]);
});
