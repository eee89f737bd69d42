import { act, renderHook } from "@testing-library/react-native";
import type { GestureResponderEvent } from "react-native";
import { lastPress } from "./last-press";
import { dialogGone, placesChanged, useOwnPress } from "./own-press";

beforeEach(() => {
  jest.useFakeTimers();
  lastPress.current = null;
});
afterEach(() => jest.useRealTimers());

/** A button, to be tapped at one and the same place. */
function showButton(label: string, pageX = 200) {
  const onPress = jest.fn();
  const { result, rerender } = renderHook(
    (words: string) => useOwnPress({ onPress, "aria-label": words }, { current: null }),
    { initialProps: label },
  );
  const event = { nativeEvent: { pageX, pageY: 700 }, preventDefault() {} };
  return {
    onPress,
    rerender,
    tap: () => act(() => result.current.onPress?.(event as GestureResponderEvent)),
  };
}

test("a button that does something else by now can be pressed again, whatever moves elsewhere", () => {
  const mic = showButton("Turn your mic off");
  mic.tap();
  mic.rerender("Turn your mic on");
  mic.tap();
  expect(mic.onPress).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(800);
  // A chat goes on beside it.
  placesChanged();
  jest.advanceTimersByTime(200);
  mic.tap();
  expect(mic.onPress).toHaveBeenCalledTimes(2);
});

test("a double tap unfolds what one tap unfolds", () => {
  const onPress = jest.fn();
  const { result, rerender } = renderHook(
    (isOpen: boolean) =>
      useOwnPress({ onPress, "aria-label": "Reply", "aria-expanded": isOpen }, { current: null }),
    { initialProps: false },
  );
  const event = { nativeEvent: { pageX: 200, pageY: 700 }, preventDefault() {} };
  const tap = () => act(() => result.current.onPress?.(event as GestureResponderEvent));
  tap();
  rerender(true);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  tap();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test("a button that has moved to where another was pressed takes no press at first", () => {
  const [gone, next] = [showButton("Reject Sofia"), showButton("Reject Priya")];
  gone.tap();
  jest.advanceTimersByTime(3000);
  placesChanged();
  next.tap();
  expect(next.onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  next.tap();
  expect(next.onPress).toHaveBeenCalled();
});

test("a double tap hits nothing that came of its first tap, however slowly that is drawn", () => {
  const [close, below] = [showButton("Continue"), showButton("Reject this fight")];
  close.tap();
  // Nothing else runs meanwhile.
  jest.setSystemTime(Date.now() + 2000);
  below.tap();
  jest.advanceTimersByTime(100);
  below.tap();
  expect(below.onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  below.tap();
  expect(below.onPress).toHaveBeenCalled();
});

test("a press that was meant for a dialog hits nothing below it when that goes by itself", () => {
  const [answer, below] = [showButton("Accept"), showButton("Make Zoya a host", 20)];
  answer.tap();
  jest.advanceTimersByTime(3000);
  dialogGone();
  below.tap();
  expect(below.onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  below.tap();
  expect(below.onPress).toHaveBeenCalledTimes(1);

  // Who has closed it can go on elsewhere at once.
  answer.tap();
  dialogGone();
  below.tap();
  expect(below.onPress).toHaveBeenCalledTimes(2);
});
