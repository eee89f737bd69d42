import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";

/** The room that a style leaves at the bottom, as far as it says so in pixels. */
export function bottomPadding(style: StyleProp<ViewStyle>): number {
  const { paddingBottom, padding } = StyleSheet.flatten(style) ?? {};
  if (typeof paddingBottom === "number") return paddingBottom;
  return typeof padding === "number" ? padding : 0;
}
