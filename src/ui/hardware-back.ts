import { useEffect, useEffectEvent } from "react";
import { onBack } from "../platform/app-life/back";
import { frontChanged, isBackMeant } from "../platform/own-press";
import { hasLivePage } from "./live-pages";
import { useOnScreen } from "./on-screen";

/**
 * Hears the phone's back button. Of two presses in a hurry the second would lead out of a fight, and cost its stake.
 */
export const hearBack = (close: () => boolean): (() => void) =>
  onBack(() => {
    if (hasLivePage() && !isBackMeant()) return true;
    const isUsed = close();
    // A busy phone tells of the second one before anything is drawn.
    if (isUsed) frontChanged();
    return isUsed;
  });

/**
 * Hears the phone's back button while this part of the app is on screen and has something to close. The
 * newest listener is asked first; one that answers false leaves the press to those around it.
 */
export function useBackPress(isEnabled: boolean, close: () => boolean): void {
  const isOnScreen = useOnScreen();
  const isNext = isEnabled && isOnScreen;
  useEffect(() => {
    if (!isNext) return;
    frontChanged();
    return frontChanged;
  }, [isNext]);
  // Out of sight it goes on listening: what shows again together would else be asked outside in.
  const closeNow = useEffectEvent(() => isOnScreen && close());
  useEffect(() => (isEnabled ? hearBack(() => closeNow()) : undefined), [isEnabled]);
}

/** Has the phone's back button leave a screen while it shows, or something on it while that `isOpen`. */
export const useHardwareBack = (leave: () => void, isOpen = true): void =>
  useBackPress(isOpen, () => {
    leave();
    return true;
  });
