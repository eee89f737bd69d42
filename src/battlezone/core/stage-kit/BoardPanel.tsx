import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { stageCard } from "./stage";

export const BoardPanel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

const styles = StyleSheet.create({ panel: { ...stageCard(), overflow: "hidden" } });
