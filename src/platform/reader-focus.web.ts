import type { GestureResponderEvent, View } from "react-native";
import type { Frame } from "./reader-focus.types";

const elementOf = (view: View) => view as unknown as HTMLElement;

/** Whatever is pressed has the focus then. */
export const isReaderPress = (_event: GestureResponderEvent): boolean => true;

export const frameOf = async (view: View): Promise<Frame> =>
  elementOf(view).getBoundingClientRect();

/** A browser itself tells where the focus is. */
export const fieldInUse = (): unknown => null;

export const isFocusLost = (_pressedAt: number, _field: unknown): boolean =>
  !document.activeElement || document.activeElement === document.body;

export const focusOn = (view: View): void => elementOf(view).focus({ preventScroll: true });
