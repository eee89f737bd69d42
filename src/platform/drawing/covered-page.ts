import type { ViewProps, ViewStyle } from "react-native";

/**
 * Keeps a page laid out, and scrolled as it was, while another covers it: nobody sees, hears or
 * touches it.
 */
export const coveredPage: ViewProps & { style: ViewStyle } = {
  "aria-hidden": true,
  style: { opacity: 0, pointerEvents: "none" },
};
