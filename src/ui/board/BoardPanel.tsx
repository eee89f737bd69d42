/*
 * Offers the board's card look in two ways: as a ready View, and as a hook for a view of another
 * kind.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { liftStyle } from "../look/shadows";
import { boardCard, boardMetrics, useBoard } from "./board-theme";

interface BoardPanelProps {
  children: ReactNode;
  padded?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function BoardPanel({ children, padded, style }: BoardPanelProps) {
  return <View style={[useBoardPanel(padded), style]}>{children}</View>;
}

/** A panel's look for a view of the caller's own, such as a pressable one. */
export function useBoardPanel(padded = false): StyleProp<ViewStyle> {
  // Without padding, false stays in the list, and React Native skips it. BoardPanel puts the
  // caller's style after this list, so it can override the panel.
  return [styles.panel, boardCard(useBoard()), padded && styles.padded];
}

const styles = StyleSheet.create({
  panel: { borderRadius: boardMetrics.radius, overflow: "hidden", ...liftStyle },
  padded: { paddingHorizontal: 16, paddingVertical: 12 },
});
