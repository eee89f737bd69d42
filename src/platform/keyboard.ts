import { Keyboard, type ScrollViewProps, TextInput } from "react-native";
import type { FieldFrame } from "./keyboard.types";
import { createStore } from "./store";

/** How high the keyboard stands above the phone's own bar; 0 while it is down. */
export const keyboardHeight = createStore(0);

Keyboard.addListener("keyboardDidShow", (event) =>
  keyboardHeight.set(event.endCoordinates?.height ?? 0),
);
Keyboard.addListener("keyboardDidHide", () => keyboardHeight.set(0));

/** Where the field that the user types in stands in the window; nothing when there is none. */
export const measureFocusedField = (): Promise<FieldFrame | null> =>
  new Promise((resolve) => {
    const field = TextInput.State.currentlyFocusedInput();
    if (field) field.measureInWindow((_x, y, _width, height) => resolve({ y, height }));
    else resolve(null);
  });

/** Properties by which dragging a scroll view pulls the keyboard down. */
export const keyboardDownOnDrag: ScrollViewProps = { keyboardDismissMode: "on-drag" };
