import { AccessibilityInfo, type GestureResponderEvent, TextInput, type View } from "react-native";
import type { Frame } from "./reader-focus.types";

/** Whether a screen reader has pressed: it presses what it has named, and a finger a place. */
export const isReaderPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  nativeEvent.pageX === undefined;

export const frameOf = (view: View): Promise<Frame> =>
  new Promise((resolve) => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

/** After this time whoever listens has gone on: Android doesn't tell where they are. */
const GOES_ON_MS = 8000;

/** The text field that the user types in, if any. */
export const fieldInUse = (): unknown => TextInput.State.currentlyFocusedInput();

/**
 * Whether nothing has the focus any more, now that the control that was pressed then has gone. Who has begun to type
 * since, in another field than at the press, has gone on.
 */
export const isFocusLost = (pressedAt: number, field: unknown): boolean =>
  Date.now() - pressedAt < GOES_ON_MS && [null, field].includes(fieldInUse());

export const focusOn = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, "focus");
