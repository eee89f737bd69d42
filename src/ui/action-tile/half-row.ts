import type { ViewStyle } from "react-native";

/** Lets two tiles share a row that wraps. */
export const halfRow: ViewStyle = { flexGrow: 1, flexBasis: "47%", maxWidth: "48.5%" };
