import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { StageBlank } from "../../core/look/StageBlank";

interface QuietNoteProps {
  title: string;
  cue: string;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Stands in the middle of a community that has nothing to show. */
export const QuietNote = ({ children, ...blank }: QuietNoteProps) => (
  <View style={styles.middle}>
    <StageBlank mark="quiet" {...blank} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: "center", gap: 12, padding: 20 },
});
