import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { RoomMark } from "../../core/look/RoomMark";

interface QuietNoteProps {
  title: string;
  text: string;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Stands where a community has nothing to show. */
export const QuietNote = ({ children, ...words }: QuietNoteProps) => (
  <View style={styles.note}>
    <RoomMark label="quiet" tone="quiet" />
    <EmptyNote {...words} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  note: { flex: 1, justifyContent: "center", gap: 12, padding: 20 },
});
