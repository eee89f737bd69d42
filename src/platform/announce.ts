import { AccessibilityInfo } from "react-native";

/** Lets a screen reader say what has just come of something. Without one nothing is heard. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

/** Speaks a text that has just come into view. Android has no roles that would do it. */
export const announceShown = announce;
