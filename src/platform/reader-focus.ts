import { AccessibilityInfo, type GestureResponderEvent, TextInput, type View } from "react-native";
import type { Frame } from "./reader-focus.types";
import { steadyNow } from "./steady-clock";

/** Whether what has the focus was pressed, by a screen reader or a key: a finger presses a place. */
export const isReaderPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  nativeEvent.pageX === undefined;

export const frameOf = (view: View): Promise<Frame> =>
  new Promise((resolve) => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

/** So long whoever listens hears what they have pressed. */
const HEARS_MS = 2000;

/**
 * Tells later whether who has the focus now has it there still, or has lost it: not if they have gone on by
 * themselves, and undefined where nobody knows. Android only tells in which field the user types.
 */
export function watchFocus(): () => boolean | undefined {
  const field = TextInput.State.currentlyFocusedInput();
  const at = steadyNow();
  return () => {
    if (![null, field].includes(TextInput.State.currentlyFocusedInput())) return false;
    return steadyNow() - at < HEARS_MS || undefined;
  };
}

export const focusOn = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, "focus");
