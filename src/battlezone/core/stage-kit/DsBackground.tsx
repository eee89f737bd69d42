import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { stage } from "./stage";

export const DsBackground = ({ children }: { children: ReactNode }) => (
  <View style={styles.page}>{children}</View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: stage.page } });
