import { View, type ViewProps } from "react-native";

/**
 * For what fades, rests or hides for a while: one view for good. Android has none for what only arranges others, and
 * would else make one then, and take all that is in it out of the window and back. Fields lose the keyboard by that,
 * screen readers their place. It fades as a whole, or what lies below shines through the letters on it.
 */
export const SteadyView = (props: ViewProps) => (
  <View {...props} collapsable={false} needsOffscreenAlphaCompositing />
);
