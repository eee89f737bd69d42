import { use, useEffectEvent, useLayoutEffect, useState } from "react";
import { IsCovered } from "./PageLayer";

/**
 * For a page with nothing left to show, as after a deletion: it closes, and no other in its place. Who has
 * opened something over it meanwhile finds it gone when they come back.
 */
export function useClosing(leave: () => void): () => void {
  const [isOver, setOver] = useState(false);
  const isCovered = use(IsCovered);
  const leaveNow = useEffectEvent(leave);
  useLayoutEffect(() => {
    if (isOver && !isCovered) leaveNow();
  }, [isOver, isCovered]);
  return () => setOver(true);
}
