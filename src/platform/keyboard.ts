import { Keyboard, TextInput } from "react-native";
import type { FieldFrame } from "./keyboard.types";

/** Hears when the keyboard has come up, with its height (0 when the phone doesn't say). */
export function onKeyboardShown(listener: (height: number) => void): () => void {
  const subscription = Keyboard.addListener("keyboardDidShow", (event) =>
    listener(event.endCoordinates?.height ?? 0),
  );
  return () => subscription.remove();
}

/** Hears when the keyboard has gone. */
export function onKeyboardHidden(listener: () => void): () => void {
  const subscription = Keyboard.addListener("keyboardDidHide", listener);
  return () => subscription.remove();
}

export const isKeyboardVisible = () => Keyboard.isVisible();

/** Where the field that the user types in stands in the window; nothing when there is none. */
export const measureFocusedField = (): Promise<FieldFrame | null> =>
  new Promise((resolve) => {
    const field = TextInput.State.currentlyFocusedInput();
    if (field) field.measureInWindow((_x, y, _width, height) => resolve({ y, height }));
    else resolve(null);
  });
