/*
 * Plays taps at chosen places and times against useOwnPress, and checks which of them reach the
 * button's own onPress. Buttons know of each other through lastPress and the time that
 * placesChanged sets, both shared by the whole module. Fake timers move the steady clock, so a tap
 * counts as too early or late enough by the milliseconds a test lets pass.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { GestureResponderEvent } from "react-native";
import { lastPress } from "./last-press";
import { dialogGone, type OwnPressProps, placesChanged, useOwnPress } from "./own-press";
import { steadyNow } from "./steady-clock";

beforeEach(() => {
  jest.useFakeTimers();
  // The last press outlives its button, and would make the next test refuse a tap at the same
  // place.
  lastPress.current = null;
  // By this test's clock.
  placesChanged();
});
afterEach(() => jest.useRealTimers());

/** A button, to be tapped at one and the same place. */
function showButton(label: string, pageX = 200, more: OwnPressProps = {}) {
  const onPress = jest.fn();
  const { result, rerender } = renderHook(
    (changed: OwnPressProps) =>
      useOwnPress({ onPress, "aria-label": label, ...more, ...changed }, { current: null }),
    { initialProps: {} },
  );
  return {
    onPress,
    rerender,
    // By default the finger was there just now; another time stands for a press that is heard
    // late, or while nothing else could run.
    tap(timeStamp = steadyNow()) {
      const event = { nativeEvent: { pageX, pageY: 700 }, timeStamp, preventDefault() {} };
      act(() => result.current.onPress?.(event as GestureResponderEvent));
    },
  };
}

test.each<[string, OwnPressProps[]]>([
  ["does something else by now", [{ "aria-label": "Turn your mic on" }]],
  ["has unfolded something", [{ "aria-expanded": true }]],
  ["has rested until its answer came", [{ disabled: true }, {}]],
])("a button that %s can be pressed again, whatever moves elsewhere", (_, changes) => {
  const button = showButton("Turn your mic off");
  button.tap();
  for (const changed of changes) button.rerender(changed);
  button.tap();
  expect(button.onPress).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(800);
  // A chat goes on beside it.
  placesChanged();
  // The button changed 1000 ms ago and the places only 200 ms ago, yet its press counts.
  jest.advanceTimersByTime(200);
  button.tap();
  expect(button.onPress).toHaveBeenCalledTimes(2);
});

test("who presses a switch twice means both", () => {
  const heart = showButton("Heart", 200, { isSwitch: true });
  heart.tap();
  // A switch has the same empty job whatever it says, so neither change starts a new rest.
  for (const changed of [{ disabled: true }, { "aria-label": "Remove Heart" }])
    heart.rerender(changed);
  heart.tap();
  expect(heart.onPress).toHaveBeenCalledTimes(2);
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
  // Until the next frame the first press has NaN for its time, so even a tap stamped 2000 ms later
  // is refused.
  close.tap();
  // Nothing else runs meanwhile.
  below.tap(steadyNow() + 2000);
  jest.advanceTimersByTime(100);
  below.tap();
  expect(below.onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  below.tap();
  expect(below.onPress).toHaveBeenCalled();
});

test.each([100, 900])(
  "what a press comes to takes none that a busy phone hears %i ms late",
  (late) => {
    const [close, below] = [showButton("Continue"), showButton("Reject this fight")];
    close.tap();
    jest.advanceTimersByTime(2000);
    placesChanged();
    jest.advanceTimersByTime(late);
    // The stamp is the very moment the places changed, whether 100 or 900 ms ago. Measured by when
    // it is heard, the later one would pass.
    below.tap(steadyNow() - late);
    expect(below.onPress).not.toHaveBeenCalled();
    jest.advanceTimersByTime(500);
    below.tap();
    expect(below.onPress).toHaveBeenCalled();
  },
);

test("a press that was meant for a dialog hits nothing below it when that goes by itself", () => {
  // They are 180 px apart, so it is not the place that keeps the first tap off the lower one.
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
  // This time the dialog goes right after the press, which therefore gets no bareAt, and the tap
  // elsewhere passes.
  dialogGone();
  below.tap();
  expect(below.onPress).toHaveBeenCalledTimes(2);
});
