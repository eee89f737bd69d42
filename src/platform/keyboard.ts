import { Keyboard, type ScrollViewProps, TextInput } from "react-native";
import type { FieldFrame, ScrollingPage } from "./keyboard.types";
import { createStore } from "./store";

/** How high the keyboard stands above the phone's own bar; 0 while it is down. */
export const keyboardHeight = createStore(0);

Keyboard.addListener("keyboardDidShow", (event) =>
  keyboardHeight.set(event.endCoordinates?.height ?? 0),
);
Keyboard.addListener("keyboardDidHide", () => keyboardHeight.set(0));

export const lowerKeyboard = () => Keyboard.dismiss();

/**
 * Has the user type in a field. One that the phone's back has taken the keyboard from still has the
 * focus: only if it gets that anew, the keyboard comes up again.
 */
export function typeIn(field: TextInput | null): void {
  if (keyboardHeight.get() === 0) field?.blur();
  field?.focus();
}

/**
 * Changes the text of a field that the user types in. A browser doesn't tell the keyboard: a word that it is
 * composing would come twice, and is waited for.
 */
export const afterWord = (change: () => void): void => change();

/**
 * Calls once nothing is on its way any more that was typed before the fields had their present texts. One frame hands
 * these over, in the next they are there, and by the third the app has heard of all that was typed till then.
 */
export const afterLetters = (job: () => void): void => void inFrames(3, job);

const inFrames = (frames: number, job: () => void): unknown =>
  frames === 0 ? job() : requestAnimationFrame(() => inFrames(frames - 1, job));

/** Where the field that the user types in stands; nothing when the page has no such field. */
export const measureFocusedField = (page: ScrollingPage): Promise<FieldFrame | null> =>
  new Promise((resolve) => {
    const field = TextInput.State.currentlyFocusedInput();
    const content = page.getInnerViewRef?.();
    if (!field || !content) return resolve(null);
    field.measureLayout(
      content as typeof field,
      (_left, top, _width, height) => field.measureInWindow((_x, y) => resolve({ y, top, height })),
      () => resolve(null),
    );
  });

/** Properties by which dragging a scroll view pulls the keyboard down. */
export const keyboardDownOnDrag: ScrollViewProps = { keyboardDismissMode: "on-drag" };
