import { useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";

/** Leads through pages of one width that lie side by side in a scroll view. */
export function usePager(count: number, width: number, animated: boolean) {
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  /** Where a press leads, and how far that was at the last look; 0 while the page follows the scroll. */
  const jump = useRef({ to: 0, left: 0 });

  const scrollTo = (x: number, smoothly: boolean) => {
    jump.current = { to: x, left: Number.POSITIVE_INFINITY };
    pager.current?.scrollTo({ x, animated: smoothly });
  };

  const goTo = (next: number) => {
    const to = Math.max(0, Math.min(count - 1, next));
    setPage(to);
    scrollTo(to * width, animated);
  };

  // Another width moves the pages away from under the offset. Browsers tell of the new offset at
  // once, phones take an offset only when the content has grown.
  const keepPage = useEffectEvent((newWidth: number) => scrollTo(page * newWidth, false));
  useLayoutEffect(() => keepPage(width), [width]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // While the phone turns, the pages aren't as wide as their view yet.
    if (Math.round(layoutMeasurement.width) !== width) return;
    const { x } = contentOffset;
    const left = Math.abs(jump.current.to - x);
    // The pages that a press passes on its way don't become current.
    const isOnItsWay = left < jump.current.left;
    jump.current.left = isOnItsWay ? left : 0;
    if (isOnItsWay) return;
    const under = Math.round(x / width);
    if (under >= 0 && under < count) setPage(under);
  };

  return {
    page,
    goTo,
    pagerProps: {
      ref: pager,
      onScroll: follow,
      onTouchStart: () => {
        jump.current.left = 0;
      },
      onContentSizeChange: () => scrollTo(page * width, false),
    },
  };
}
