import { useEffectEvent, useLayoutEffect, useState } from "react";
import { useOnScreen } from "./on-screen";

/**
 * For a page with nothing left to show, as after a deletion: it closes, and no other in its place. Who has
 * opened something over it meanwhile finds it gone when they come back.
 */
export function useClosing(leave: () => void): () => void {
  const [isOver, setOver] = useState(false);
  const isOnScreen = useOnScreen();
  const leaveNow = useEffectEvent(leave);
  useLayoutEffect(() => {
    if (isOver && isOnScreen) leaveNow();
  }, [isOver, isOnScreen]);
  return () => setOver(true);
}
