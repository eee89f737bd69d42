import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { NewsView } from "../../../ui/NewsView";
import { RoomMark } from "./RoomMark";

interface StatusNoteProps extends ComponentProps<typeof EmptyNote> {
  /** How things stand, in a word. */
  mark: string;
  /** A failure is read out when it shows. */
  tone?: "failed" | "quiet";
}

/** Stands where there is nothing to see. */
export function StatusNote({ mark, tone = "quiet", ...note }: StatusNoteProps) {
  const words = [note.title, note.text].filter(Boolean).join(". ");
  return (
    <NewsView news={tone === "failed" ? words : ""} style={styles.note}>
      <RoomMark label={mark} tone={tone} />
      <EmptyNote {...note} />
    </NewsView>
  );
}

const styles = StyleSheet.create({ note: { gap: 12 } });
