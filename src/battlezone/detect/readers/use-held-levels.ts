import { useCallback, useRef, useState } from "react";
import { steadyNow } from "../../../platform/steady-clock";
import { freshGaugeHold, holdLevels } from "../gauge/gauge-hold";
import type { GaugeLevels } from "../gauge/gauge-levels";

/** Levels as gauges show them, calmer than the camera's frames; null before the first frame. */
export function useHeldLevels() {
  const hold = useRef(freshGaugeHold());
  const [shown, setShown] = useState<GaugeLevels | null>(null);
  /** Takes the levels of one frame; null starts anew. */
  const take = useCallback((levels: GaugeLevels | null) => {
    hold.current = levels ? holdLevels(hold.current, levels, steadyNow()).state : freshGaugeHold();
    setShown(levels && hold.current.shown);
  }, []);
  return { shown, take };
}
