import { useLayoutEffect } from "react";
import { useShell } from "../shell";

/** Takes it from a screen whether the bar may show. Once the screen has gone, it may. */
export function useChrome(): (isShown: boolean) => void {
  const { placeChromeShown } = useShell();
  useLayoutEffect(() => () => placeChromeShown.set(true), [placeChromeShown]);
  return placeChromeShown.set;
}
