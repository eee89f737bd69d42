import { AccessibilityInfo, type GestureResponderEvent, TextInput, type View } from "react-native";
import type { Frame } from "./reader-focus.types";

/** Whether a screen reader has pressed: it presses what it has named, and a finger a place. */
export const isReaderPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  nativeEvent.pageX === undefined;

/** Whether what has the focus was pressed, wherever that lies. */
export const isFocusPress = isReaderPress;

export const frameOf = (view: View): Promise<Frame> =>
  new Promise((resolve) => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

/** After this time whoever listens has gone on: Android doesn't tell where they are. */
export const GOES_ON_MS = 8000;

/** The text field that the user types in, if any. */
export const fieldInUse = (): unknown => TextInput.State.currentlyFocusedInput();

/** Whether the user has gone on from what they have pressed: they type in another field than then. */
export const hasGoneOn = (_pressed: View | null, fieldThen: unknown): boolean =>
  ![null, fieldThen].includes(fieldInUse());

export const focusOn = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, "focus");
