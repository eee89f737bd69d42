import { useEffect, useEffectEvent } from "react";
import { onBack } from "../platform/app-life/back";
import { useOnScreen } from "./on-screen";

/** Has the phone's back button leave a screen, for as long as the screen shows. */
export function useHardwareBack(leave: () => void): void {
  const isOnScreen = useOnScreen();
  // Out of sight it goes on listening: what shows again together would else be asked outside in.
  const leaveNow = useEffectEvent(() => {
    if (isOnScreen) leave();
    return isOnScreen;
  });
  useEffect(() => onBack(() => leaveNow()), []);
}
