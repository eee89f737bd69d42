import type { PressableProps } from "react-native";

/** What a long press on a card opens, for screen readers and switches too. */
export function moreOptions(onOpen: (() => void) | undefined): PressableProps {
  if (!onOpen) return {};
  return {
    onLongPress: onOpen,
    delayLongPress: 400,
    accessibilityHint: "Long press for more options",
    accessibilityActions: [{ name: "longpress", label: "More options" }],
    onAccessibilityAction: onOpen,
  };
}
