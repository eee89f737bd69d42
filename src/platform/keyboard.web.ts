import type { ScrollViewProps } from "react-native";
import type { FieldFrame } from "./keyboard.types";
import { createStore } from "./store";

export const keyboardHeight = createStore(0);

/** Brings the keyboard of the browser's phone up to a height, or takes it down with 0. */
export const showKeyboard = keyboardHeight.set;

export async function measureFocusedField(): Promise<FieldFrame | null> {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return null;
  const { top, height } = field.getBoundingClientRect();
  return { y: top, height };
}

// react-native-web's own "on-drag" ends the typing whenever the app itself scrolls, too.
export const keyboardDownOnDrag: ScrollViewProps = {
  onTouchMove: () => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    showKeyboard(0);
  },
};
