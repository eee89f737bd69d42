import { useEffect } from "react";
import { onAppActive } from "../platform/app-state";
import { onNativeEvent } from "../platform/native-events";
import { consumePendingAccessibilityDisclosure } from "../services/pending-disclosure";

/** The keyboard can ask for the consent while the app is closed, behind others or in front. */
export function usePendingDisclosure(): void {
  useEffect(() => {
    consumePendingAccessibilityDisclosure();
    const stopReturns = onAppActive((active) => {
      if (active) consumePendingAccessibilityDisclosure();
    });
    const stopEvents = onNativeEvent(
      "KiruAccessibilityDisclosure",
      consumePendingAccessibilityDisclosure,
    );
    return () => {
      stopReturns();
      stopEvents();
    };
  }, []);
}
