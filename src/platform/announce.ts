import { AccessibilityInfo, AppState } from "react-native";

/**
 * Lets a screen reader say what has just come of something. Without one nothing is heard, nor while the
 * user is in another app: there it would be spoken all the same.
 */
export function announce(text: string): void {
  if (AppState.currentState !== "background") AccessibilityInfo.announceForAccessibility(text);
}

/** Speaks a text that has just come into view. Android has no roles that would do it. */
export const announceShown = announce;
