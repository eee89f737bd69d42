import { useState } from "react";
import { useOnScreen } from "../../ui/on-screen";

/**
 * Whether a page still waits for what it opens with. Once that has come, or failed, the page shows, and no
 * later load takes it away again. A page that comes out from under another opens again.
 */
export function useOpening(isAwaited: boolean): boolean {
  const isOnScreen = useOnScreen();
  const [isOver, setOver] = useState(false);
  const isOverNow = isOnScreen && (isOver || !isAwaited);
  if (isOverNow !== isOver) setOver(isOverNow);
  return isAwaited && !isOverNow;
}
