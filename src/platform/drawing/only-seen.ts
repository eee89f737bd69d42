import type { ViewProps } from "react-native";

/** Makes a view a mere picture, whatever is in it: no screen reader looks inside. */
export const onlySeen: ViewProps = { "aria-hidden": true };
