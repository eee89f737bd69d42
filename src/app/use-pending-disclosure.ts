import { useEffect } from "react";
import { onReturn } from "../platform/app-life/app-return";
import { onNativeEvent } from "../platform/keyboard-side/native-events";
import { together } from "../platform/stop";
import { consumePendingAccessibilityDisclosure } from "./pending-disclosure";

/** The keyboard can ask for the consent while the app is closed, behind others or in front. */
export function usePendingDisclosure(): void {
  useEffect(() => {
    consumePendingAccessibilityDisclosure();
    return together([
      onReturn(consumePendingAccessibilityDisclosure),
      onNativeEvent("KiruAccessibilityDisclosure", consumePendingAccessibilityDisclosure),
    ]);
  }, []);
}
