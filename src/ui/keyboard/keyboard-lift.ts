import { useWindowDimensions } from "react-native";
import { useSafeAreaFrame } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";

/** How far the content of a screen must rise so that it ends just above the keyboard. */
export function useKeyboardLift(): number {
  const keyboard = useStore(keyboardHeight);
  const window = useWindowDimensions();
  const app = useSafeAreaFrame();
  return keyboardLift(keyboard, window.height, app.height);
}

/** Some phones make room for the keyboard themselves: they end the app, or a sheet, above it. */
export function keyboardLift(keyboard: number, fullHeight: number, height: number): number {
  return Math.max(0, keyboard - Math.max(0, fullHeight - height));
}
