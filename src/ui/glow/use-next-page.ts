import { useRef } from "react";
import type { FlatListProps } from "react-native";

/** How near the end the next page is asked for, in heights of the list. */
const NEAR_END = 0.4;
/** So many rows are always drawn. */
const FIRST_ROWS = 10;

/** Properties by which a list of so many rows asks for its next page as the user nears the end. */
export function useNextPage(rows: number, loadNext: (() => unknown) | undefined) {
  const heights = useRef({ list: 0, content: 0 });
  // The list itself overlooks its end when a few rows have come that don't fill it.
  const measure = (changed: Partial<typeof heights.current>) => {
    const { list, content } = Object.assign(heights.current, changed);
    if (rows <= FIRST_ROWS && content > 0 && content <= list) loadNext?.();
  };
  return {
    initialNumToRender: FIRST_ROWS,
    onEndReachedThreshold: NEAR_END,
    onEndReached: () => loadNext?.(),
    onLayout: ({ nativeEvent }) => measure({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_width, height) => measure({ content: height }),
  } satisfies Partial<FlatListProps<unknown>>;
}
