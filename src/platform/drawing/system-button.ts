import type { AccessibilityValue, GestureResponderEvent, PressableProps } from "react-native";

/** What a pressable needs on this system beyond its own properties: here to say all that it is, whenever it is drawn. */
export const useSystemButton = (pressable: PressableProps): PressableProps => ({
  disabled: pressable.disabled ?? false,
  "aria-busy": pressable["aria-busy"] ?? false,
  accessibilityActions: pressable.accessibilityActions ?? [],
  accessibilityValue: NO_VALUE,
  ...foldingActions(pressable),
});

/**
 * A view of Android keeps what it was told until it hears otherwise, and `undefined` never reaches it. Else a button
 * that has rested would take touches on its words alone, and one that was "Saved" would say so for good. This counts
 * wherever there is no `aria-valuetext`.
 */
const NO_VALUE: AccessibilityValue = { text: null } as object;

/** Android offers these for whatever unfolds, and says that it was done also where nobody listens. */
function foldingActions(pressable: PressableProps): PressableProps {
  const { "aria-expanded": isOpen, disabled, onPress } = pressable;
  if (isOpen === undefined) return {};
  return {
    accessibilityActions: isOpen
      ? [{ name: "collapse", label: "Collapse" }]
      : [{ name: "expand", label: "Expand" }],
    // It comes without a place, as all presses of a screen reader do.
    onAccessibilityAction: (event) =>
      void (disabled || onPress?.(event as object as GestureResponderEvent)),
  };
}
