import { StyleSheet, View, type ViewProps } from "react-native";

/** A page that lets the glow behind it show through. */
export function DsBackground({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.page, style]} />;
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: "hidden" } });
