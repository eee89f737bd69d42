import type { ViewStyle } from "react-native";

/**
 * A page while another covers it: nobody sees, hears or touches it, no key leads there, and it stays scrolled as it
 * was. Where the view right around it changes its size, the whole page is gone through.
 */
export const coveredPage: ViewStyle = { display: "none" };
