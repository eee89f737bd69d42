import { use, useEffect, useEffectEvent } from "react";
import { onBack } from "../platform/app-life/back";
import { IsCovered } from "./PageLayer";

/** Has the phone's back button leave a screen, for as long as the screen shows. */
export function useHardwareBack(leave: () => void): void {
  const isCovered = use(IsCovered);
  // Covered it goes on listening: what shows again together would else be asked outside in.
  const leaveNow = useEffectEvent(() => {
    if (!isCovered) leave();
    return !isCovered;
  });
  useEffect(() => onBack(() => leaveNow()), []);
}
