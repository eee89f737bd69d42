import { useEffect, useEffectEvent } from "react";
import { onBack } from "../../../platform/app-life/back";
import { useOnScreen } from "../../../ui/on-screen";

/**
 * Hears the phone's back button while this part of Vazuva Vive is on screen and has something to close.
 * The newest listener is asked first; one that answers false leaves the press to those around it.
 */
export function useZoneBack(isEnabled: boolean, close: () => boolean): void {
  const isOnScreen = useOnScreen();
  // It goes on listening out of sight: what shows again together would else be asked outside in.
  const closeNow = useEffectEvent(() => isOnScreen && close());
  useEffect(() => (isEnabled ? onBack(() => closeNow()) : undefined), [isEnabled]);
}
