import type { GestureResponderEvent, View } from "react-native";
import type { Frame } from "./reader-focus.types";

const elementOf = (view: View) => view as unknown as HTMLElement;

/** Whatever is pressed has the focus then. */
export const isReaderPress = (_event: GestureResponderEvent): boolean => true;

/** Whether what has the focus was pressed, wherever that lies: keys press without a place. */
export const isFocusPress = ({ nativeEvent }: GestureResponderEvent): boolean =>
  !(nativeEvent as unknown as MouseEvent | undefined)?.detail;

export const frameOf = async (view: View): Promise<Frame> =>
  elementOf(view).getBoundingClientRect();

/** A browser itself tells where the focus is. */
export const GOES_ON_MS = Infinity;

export const fieldInUse = (): unknown => null;

export const hasGoneOn = (pressed: View | null, _fieldThen: unknown): boolean =>
  ![null, document.body, pressed && elementOf(pressed)].includes(
    document.activeElement as HTMLElement,
  );

export const focusOn = (view: View): void => elementOf(view).focus({ preventScroll: true });
