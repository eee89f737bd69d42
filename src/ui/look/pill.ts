import type { ViewStyle } from "react-native";
import { geometry, radius } from "./metrics";

/** The box of buttons, chips and fields: fully rounded ends, high enough for a finger. */
export const pillStyle: ViewStyle = {
  justifyContent: "center",
  minHeight: geometry.ctaHeight,
  paddingHorizontal: 16,
  paddingVertical: 12,
  borderRadius: radius.pill,
};
