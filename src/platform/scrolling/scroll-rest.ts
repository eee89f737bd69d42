import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from "react-native";

/** Properties by which a sideways scroll view tells where it came to rest. */
export function onScrollRest(
  settle: (event: NativeSyntheticEvent<NativeScrollEvent>) => void,
): ScrollViewProps {
  return {
    onMomentumScrollEnd: settle,
    onScrollEndDrag: (event) => {
      // A faster drag goes on as a fling, whose end is told above.
      if (Math.abs(event.nativeEvent.velocity?.x ?? 0) < 0.05) settle(event);
    },
  };
}
