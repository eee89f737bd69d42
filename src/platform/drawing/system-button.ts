import type { AccessibilityValue, PressableProps } from "react-native";

/** What a pressable needs on this system beyond its own properties: here to say all that it is, whenever it is drawn. */
export const useSystemButton = (pressable: PressableProps): PressableProps => ({
  disabled: pressable.disabled ?? false,
  "aria-busy": pressable["aria-busy"] ?? false,
  accessibilityActions: pressable.accessibilityActions ?? [],
  accessibilityValue: NO_VALUE,
});

/**
 * A view of Android keeps what it was told until it hears otherwise, and `undefined` never reaches it. Else a button
 * that has rested would take touches on its words alone, and one that was "Saved" would say so for good. This counts
 * wherever there is no `aria-valuetext`.
 */
const NO_VALUE: AccessibilityValue = { text: null } as object;
