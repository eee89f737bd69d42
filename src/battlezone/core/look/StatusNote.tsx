import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { useAnnounced } from "../../../ui/use-announced";
import { RoomMark } from "./RoomMark";

interface StatusNoteProps extends ComponentProps<typeof EmptyNote> {
  /** How things stand, in a word. */
  mark: string;
  /** A failure is read out when it shows. */
  tone?: "failed" | "quiet";
}

/** Stands where there is nothing to see. */
export function StatusNote({ mark, tone = "quiet", ...note }: StatusNoteProps) {
  const hasFailed = tone === "failed";
  useAnnounced(hasFailed ? [note.title, note.text].filter(Boolean).join(". ") : "");
  return (
    <View role={hasFailed ? "status" : undefined} style={styles.note}>
      <RoomMark label={mark} tone={tone} />
      <EmptyNote {...note} />
    </View>
  );
}

const styles = StyleSheet.create({ note: { gap: 12 } });
