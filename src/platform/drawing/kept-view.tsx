import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { coveredPage } from "./covered-page";
import { RestingView } from "./resting-view";
import { SteadyView } from "./steady-view";

interface KeptViewProps extends Partial<ComponentProps<typeof RestingView>> {
  /** It isn't drawn, and stays as it is. */
  isHidden: boolean;
}

/**
 * What can be out of sight for a while. A phone goes through all that isn't displayed each time it lays out the view
 * around that: so there is one that keeps its size.
 */
export const KeptView = ({ isHidden, children, ...props }: KeptViewProps) => (
  <RestingView isResting={isHidden} {...props}>
    <SteadyView style={[styles.inner, isHidden && coveredPage]}>{children}</SteadyView>
  </RestingView>
);

const styles = StyleSheet.create({ inner: { flex: 1 } });
