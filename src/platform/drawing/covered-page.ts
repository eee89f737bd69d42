import type { ViewStyle } from "react-native";

/** A page while another covers it: nobody sees, hears or touches it, no key leads there, and it stays as it was. */
export const coveredPage: ViewStyle = { display: "none" };
