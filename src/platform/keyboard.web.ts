import type { ScrollViewProps, TextInput } from "react-native";
import type { FieldFrame, ScrollingPage } from "./keyboard.types";
import { createListeners, createStore } from "./store";

export const keyboardHeight = createStore(0);

/** Brings the keyboard of the browser's phone up to a height, or takes it down with 0. */
export const showKeyboard = keyboardHeight.set;

const isField = (element: unknown): element is HTMLInputElement | HTMLTextAreaElement =>
  element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;

export function lowerKeyboard(): void {
  // A pressed button has no focus on a phone, and keeps it here for who goes on by the Tab key.
  if (isField(document.activeElement)) document.activeElement.blur();
  showKeyboard(0);
}

export const typeIn = (field: TextInput | null): void => field?.focus();

/** A browser tells of each letter as it is typed. */
export const afterLetters = (job: () => void): void => job();

let isComposing = false;
const wordEnds = createListeners<void>();

export function afterWord(change: () => void): void {
  const stop = wordEnds.subscribe(() => {
    stop();
    change();
  });
  if (!isComposing) wordEnds.tell();
}

// Whose text is changed by others loses its word without an end.
for (const kind of ["input", "compositionend", "focusout"]) {
  document.addEventListener(kind, (event) => {
    isComposing = event instanceof InputEvent && event.isComposing;
    if (!isComposing) wordEnds.tell();
  });
}

/** The field typed in last. A pressed button takes its focus from it, which it doesn't on a phone. */
let field: Element | null = null;

document.addEventListener("focusin", ({ target }) => {
  if (isField(target)) field = target;
});

export async function measureFocusedField(page: ScrollingPage): Promise<FieldFrame | null> {
  const content = page.getInnerViewRef?.();
  if (!(field && content instanceof HTMLElement && content.contains(field))) return null;
  const { top: y, height } = field.getBoundingClientRect();
  return { y, top: y - content.getBoundingClientRect().top, height };
}

// react-native-web's own "on-drag" ends the typing whenever the app itself scrolls, too.
export const keyboardDownOnDrag: ScrollViewProps = {
  onTouchMove: lowerKeyboard,
};
