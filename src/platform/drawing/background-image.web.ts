import type { ViewStyle } from "react-native";

/** A style that paints CSS gradients. */
export function backgroundImage(css: string): ViewStyle {
  return { backgroundImage: css } as ViewStyle;
}
