import { useMemo, useState } from "react";
import type { NativeScrollEvent } from "react-native";
import { useSteady } from "../../../platform/steady";
import { heightOf, linePages, pageAt, type ThreadLine } from "./line-pages";

/** A thread in pages. Only the one that shows and its neighbours are drawn, the others are mere space. */
export function useNearPages<Line extends ThreadLine>(lines: readonly Line[]) {
  const oldestId = lines[0]?.id ?? 0;
  const [fromId, setFromId] = useState(oldestId);
  // The line that they were counted from has been let go of, or is the first to come.
  if (fromId === 0 ? oldestId > 0 : oldestId > fromId) setFromId(oldestId);
  const pages = useMemo(() => linePages(lines, fromId), [lines, fromId]);
  const [heights] = useState(() => new Map<number, number>());
  const [shownId, setShownId] = useState(0);

  const found = pages.findIndex(({ id }) => id === shownId);
  const shown = found < 0 ? pages.length - 1 : found;
  const { follow } = useSteady({
    follow({ contentOffset, layoutMeasurement }: NativeScrollEvent) {
      const middle = contentOffset.y + layoutMeasurement.height / 2;
      setShownId(pageAt(pages, heights, middle)?.id ?? 0);
    },
  });
  return {
    pages: pages.map((page, place) => ({
      ...page,
      // A page above would push down what is read if it turned out higher than it was taken for.
      isNear: Math.abs(place - shown) <= 1 || (place < shown && !heights.has(page.id)),
      height: heightOf(page, heights),
    })),
    heights,
    follow,
  };
}
