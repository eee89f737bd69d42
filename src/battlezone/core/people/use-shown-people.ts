import { useState } from "react";
import type { NativeScrollEvent } from "react-native";

const PAGE_SIZE = 20;
/** As near the end of the list, in points, more is wanted. */
const NEAR_END = 48;

/** How many of a room's people show. Each arrival at the end brings more; others than before begin anew. */
export function useShownPeople(userIds: readonly string[]) {
  const ids = userIds.join("\n");
  const opened = { ids, shown: PAGE_SIZE, isAtEnd: false };
  const [list, setList] = useState(opened);
  if (list.ids !== ids) setList(opened);
  return {
    shown: list.shown,
    follow({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
      const toEnd = contentSize.height - contentOffset.y - layoutMeasurement.height;
      const isAtEnd = toEnd <= NEAR_END;
      setList((now) => {
        if (now.isAtEnd === isAtEnd) return now;
        return { ...now, isAtEnd, shown: isAtEnd ? now.shown + PAGE_SIZE : now.shown };
      });
    },
  };
}
