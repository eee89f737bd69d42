import { useState } from "react";

/**
 * Whether a page still waits for what it opens with. Once that has come, or failed, the page shows, and no
 * later load takes it away again.
 */
export function useOpening(isFirstLoad: boolean): boolean {
  const [isOver, setOver] = useState(false);
  if (!isFirstLoad && !isOver) setOver(true);
  return isFirstLoad && !isOver;
}
