import { useEffect } from "react";
import { onReturn } from "../platform/app-return";
import { onNativeEvent } from "../platform/native-events";
import { consumePendingAccessibilityDisclosure } from "../services/pending-disclosure";
import { together } from "./follow";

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
