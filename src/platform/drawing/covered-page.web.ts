import type { ViewProps, ViewStyle } from "react-native";

/** Keeps a page laid out, and scrolled as it was, while another covers it. */
export const coveredPage: ViewProps & { style: ViewStyle } = {
  // The browser's way also keeps the Tab key out.
  style: { visibility: "hidden" } as ViewStyle,
};
