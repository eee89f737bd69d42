import { useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";
import { onceDrawn } from "../../platform/scrolling/once-drawn";
import { sideOffset, sideWay } from "../../platform/scrolling/side-offset";

/** Leads through pages of one width that lie side by side in a scroll view. */
export function usePager(count: number, width: number, animated: boolean) {
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  /** Where a press leads, and how far that was at the last look; 0 while the page follows the scroll. */
  const jump = useRef({ to: 0, left: 0 });

  const scrollTo = (way: number, smoothly: boolean) => {
    jump.current = { to: way, left: Number.POSITIVE_INFINITY };
    const x = sideOffset(way, (count - 1) * width);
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
    // While the phone turns, the pages aren't as wide as their view yet.
    if (Math.round(nativeEvent.layoutMeasurement.width) !== width) return;
    const way = sideWay(nativeEvent);
    const left = Math.abs(jump.current.to - way);
    // The pages that a press passes on its way don't become current.
    const isOnItsWay = left < jump.current.left;
    jump.current.left = isOnItsWay ? left : 0;
    if (isOnItsWay) return;
    const under = Math.round(way / width);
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
      onContentSizeChange: () => onceDrawn(() => scrollTo(page * width, false)),
    },
  };
}
