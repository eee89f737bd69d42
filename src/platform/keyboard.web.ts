import type { FieldFrame } from "./keyboard.types";
import { createListeners, createStore } from "./store";

/** The height of the keyboard that the browser's phone shows; 0 while it is down. */
export const keyboardHeight = createStore(0);

const shown = createListeners<number>();
const hidden = createListeners<void>();

/** Brings the keyboard up to a height, or takes it down with 0. */
export function showKeyboard(height: number): void {
  keyboardHeight.set(height);
  if (height > 0) shown.tell(height);
  else hidden.tell();
}

export const onKeyboardShown = (listener: (height: number) => void) => shown.add(listener);
export const onKeyboardHidden = (listener: () => void) => hidden.add(listener);
export const isKeyboardVisible = () => keyboardHeight.get() > 0;

export async function measureFocusedField(): Promise<FieldFrame | null> {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return null;
  const { top, height } = field.getBoundingClientRect();
  return { y: top, height };
}
