import { useEffect, useEffectEvent } from "react";
import { onBack } from "../platform/app-life/back";

/** Has the phone's back button leave a screen, for as long as the screen shows. */
export function useHardwareBack(leave: () => void): void {
  const leaveNow = useEffectEvent(leave);
  useEffect(
    () =>
      onBack(() => {
        leaveNow();
        return true;
      }),
    [],
  );
}
