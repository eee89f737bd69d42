import { useSafeAreaInsets } from "react-native-safe-area-context";

/**
 * How wide the phone's own bar is at the side, where a turned screen can have it. It counts for both sides: so what
 * stands in the middle stays there.
 */
export function useSideBar(): number {
  const { left, right } = useSafeAreaInsets();
  return Math.max(left, right);
}
