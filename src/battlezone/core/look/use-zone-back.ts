import { useEffect, useEffectEvent } from "react";
import { onBack } from "../../../platform/app-life/back";
import { useOnScreen } from "../on-screen";

/**
 * Hears the phone's back button while this part of Vazuva Vive is on screen and has something to close.
 * The newest listener is asked first; one that answers false leaves the press to those around it.
 */
export function useZoneBack(isEnabled: boolean, close: () => boolean): void {
  const closeNow = useEffectEvent(close);
  const isListening = useOnScreen() && isEnabled;
  useEffect(() => (isListening ? onBack(() => closeNow()) : undefined), [isListening]);
}
