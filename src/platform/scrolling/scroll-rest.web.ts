import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from "react-native";

export function onScrollRest(
  settle: (event: NativeSyntheticEvent<NativeScrollEvent>) => void,
): ScrollViewProps {
  // With a throttle of 0 the browser's scroll view tells of the start and of the end alone.
  return { onScroll: settle, scrollEventThrottle: 0 };
}
