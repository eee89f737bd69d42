import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { RoomMark } from "../core/look/RoomMark";

interface ZoneNoteProps extends ComponentProps<typeof EmptyNote> {
  mark: string;
  tone?: ComponentProps<typeof RoomMark>["tone"];
}

/** Stands where a zone has nothing to show: how it stands, and what to do about it. */
export const ZoneNote = ({ mark, tone = "quiet", ...note }: ZoneNoteProps) => (
  <View aria-live={tone === "failed" ? "polite" : "off"} style={styles.note}>
    <RoomMark label={mark} tone={tone} />
    <EmptyNote {...note} />
  </View>
);

const styles = StyleSheet.create({ note: { gap: 12 } });
