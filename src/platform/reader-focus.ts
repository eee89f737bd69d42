import { AccessibilityInfo, type GestureResponderEvent, TextInput, type View } from "react-native";
import type { Frame } from "./reader-focus.types";

/** Whether what has the focus was pressed, by a screen reader or a key: a finger presses a place. */
export const isReaderPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  nativeEvent.pageX === undefined;

export const frameOf = (view: View): Promise<Frame> =>
  new Promise((resolve) => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

/** What has the focus, if anything. Android only tells in which field the user types. */
export const focusedView = (): unknown => TextInput.State.currentlyFocusedInput();

export const focusOn = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, "focus");
