import type { GestureResponderEvent, View } from "react-native";
import type { Frame } from "./reader-focus.types";

const elementOf = (view: View) => view as unknown as HTMLElement;

/** Whether what has the focus was pressed, by a screen reader or a key: they press without a place. */
export const isReaderPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  !(nativeEvent as unknown as MouseEvent | undefined)?.detail;

export const frameOf = async (view: View): Promise<Frame> =>
  elementOf(view).getBoundingClientRect();

/** Tells later whether who has the focus now has it there still, or has lost it. */
export function watchFocus(): () => boolean | undefined {
  const focused = document.activeElement;
  return () => [document.body, null, focused].includes(document.activeElement);
}

export const focusOn = (view: View): void => elementOf(view).focus({ preventScroll: true });
