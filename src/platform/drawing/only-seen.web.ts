import type { ViewProps } from "react-native";

/** Makes a view a mere picture, whatever is in it: no screen reader looks inside, and no Tab key leads there. */
// The phone's types don't know the browser's word for it.
export const onlySeen: ViewProps = { inert: true } as ViewProps;
