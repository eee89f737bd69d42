import { createContext, use, useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";
import { onceDrawn } from "../platform/scrolling/once-drawn";

/** How far a page is scrolled. Whoever takes it down for a while keeps this meanwhile. */
export const ScrollPlace = createContext<{ y: number } | null>(null);

/** For the scroll view of such a page, which begins where it was left; at the top if nobody keeps that. */
export function useScrollPlace() {
  const place = use(ScrollPlace);
  const view = useRef<ScrollView>(null);
  const hasBegun = useRef(false);
  return {
    ref: view,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      if (place && hasBegun.current) place.y = nativeEvent.contentOffset.y;
    },
    /** Only then is there somewhere to scroll to. */
    onContentSizeChange() {
      if (hasBegun.current) return;
      hasBegun.current = true;
      const y = place?.y;
      if (y) onceDrawn(() => view.current?.scrollTo({ y, animated: false }));
    },
  };
}
