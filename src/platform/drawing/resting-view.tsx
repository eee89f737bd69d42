import { StyleSheet, type ViewProps } from "react-native";
import { SteadyView } from "./steady-view";

interface RestingViewProps extends ViewProps {
  isResting: boolean;
}

/** What takes no touches while it rests. */
export const RestingView = ({ isResting, style, ...props }: RestingViewProps) => (
  // Not "auto" otherwise: in the browser it would take touches while what is around it takes none.
  <SteadyView {...props} style={[style, isResting && styles.resting]} />
);

const styles = StyleSheet.create({ resting: { pointerEvents: "none" } });
