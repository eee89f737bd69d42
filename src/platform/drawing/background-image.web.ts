import type { ViewStyle } from "react-native";

export function backgroundImage(css: string): ViewStyle {
  return { backgroundImage: css } as ViewStyle;
}
