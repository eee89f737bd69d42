import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { StatusNote } from "../../core/look/StatusNote";

/** Stands in the middle of a community that has nothing to show. */
export const QuietNote = (note: Omit<ComponentProps<typeof StatusNote>, "mark" | "tone">) => (
  <View style={styles.middle}>
    <StatusNote mark="quiet" {...note} />
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: "center", padding: 20 } });
