import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { RoomMark } from "./RoomMark";

interface StatusNoteProps extends ComponentProps<typeof EmptyNote> {
  /** How things stand, in a word. */
  mark: string;
  /** A failure is read out when it shows. */
  tone?: "failed" | "quiet";
}

/** Stands where there is nothing to see. */
export const StatusNote = ({ mark, tone = "quiet", ...note }: StatusNoteProps) => (
  <View aria-live={tone === "failed" ? "polite" : undefined} style={styles.note}>
    <RoomMark label={mark} tone={tone} />
    <EmptyNote {...note} />
  </View>
);

const styles = StyleSheet.create({ note: { gap: 12 } });
