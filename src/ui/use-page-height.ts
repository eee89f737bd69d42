import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** How high a page is without a keyboard: the window reaches beneath the phone's bars, and pages don't. */
export function usePageHeight(): number {
  const { top, bottom } = useSafeAreaInsets();
  return useWindowDimensions().height - top - bottom;
}
