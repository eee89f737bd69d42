import type { ViewStyle } from "react-native";

/** A style that paints CSS gradients; the phone knows the property only by its trial name. */
export function backgroundImage(css: string): ViewStyle {
  return { experimental_backgroundImage: css };
}
