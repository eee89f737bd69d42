import { useCallback, useLayoutEffect, useRef } from "react";

/**
 * One and the same function at every drawing, which does what the last one has given it to do. A
 * memoised row that is given it isn't redrawn with its list.
 */
export function useSteady<Given extends unknown[]>(does: (...given: Given) => void) {
  const latest = useRef(does);
  useLayoutEffect(() => {
    latest.current = does;
  });
  return useCallback((...given: Given) => latest.current(...given), []);
}
