import { useEffectEvent, useLayoutEffect } from "react";

/** Tells those around whether one thing has the whole screen here: their tabs and bars make room for it. */
export function useFull(isFull: boolean, tell?: (isFull: boolean) => void): void {
  const tellNow = useEffectEvent((now: boolean) => tell?.(now));
  // Before anything is painted: the bars would flash up over it.
  useLayoutEffect(() => tellNow(isFull), [isFull]);
}
