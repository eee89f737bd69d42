import { StyleSheet, View, type ViewProps } from "react-native";

interface RestingViewProps extends ViewProps {
  isResting: boolean;
}

/**
 * What takes no touches while it rests. It stays a view of its own: else Android takes all that is in it out of the
 * window when that begins or ends, and puts it back. Fields lose the keyboard by that, screen readers their place.
 */
export const RestingView = ({ isResting, style, ...props }: RestingViewProps) => (
  // Not "auto" otherwise: in the browser it would take touches while what is around it takes none.
  <View {...props} collapsable={false} style={[style, isResting && styles.resting]} />
);

const styles = StyleSheet.create({ resting: { pointerEvents: "none" } });
