import { useCallback, useLayoutEffect, useRef } from "react";
import { useOnScreen } from "../../ui/on-screen";
import { useShell } from "../shell";

/** Takes it from a screen whether the bar may show, for as long as the screen itself does. */
export function useChrome(): (isShown: boolean) => void {
  const { placeChromeShown } = useShell();
  const isOnScreen = useOnScreen();
  const told = useRef({ isShown: true, isOnScreen });
  useLayoutEffect(() => {
    told.current.isOnScreen = isOnScreen;
    if (!isOnScreen) return;
    placeChromeShown.set(told.current.isShown);
    return () => placeChromeShown.set(true);
  }, [isOnScreen, placeChromeShown]);
  return useCallback(
    (isShown) => {
      told.current.isShown = isShown;
      if (told.current.isOnScreen) placeChromeShown.set(isShown);
    },
    [placeChromeShown],
  );
}
