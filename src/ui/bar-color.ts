import { useEffect } from "react";
import { createStore } from "../platform/store";

/** What is painted beneath the phone's bars. Without it the glow shows there, as behind most pages. */
export const barColor = createStore("");

/** For a page with a colour of its own that fills the screen: paints it beneath the phone's bars too. */
export function useBarColor(color: string, isShown: boolean): void {
  useEffect(() => {
    if (!isShown) return;
    barColor.set(color);
    return () => barColor.set("");
  }, [color, isShown]);
}
