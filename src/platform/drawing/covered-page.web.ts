import type { ViewProps, ViewStyle } from "react-native";

export const coveredPage: ViewProps & { style: ViewStyle } = {
  // The browser's way also keeps the Tab key out.
  style: { visibility: "hidden" } as ViewStyle,
};
