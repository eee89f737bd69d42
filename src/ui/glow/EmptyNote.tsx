import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "../text";
import { glowLook, glowText } from "./glow-look";

interface EmptyNoteProps {
  title: string;
  /** A line that says more. */
  text?: string;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Stands where there is nothing to see, and says why. */
export function EmptyNote({ title, text, children }: EmptyNoteProps) {
  return (
    <View style={styles.note}>
      <Text style={glowText.title}>{title}</Text>
      {text && <Text style={glowText.lede}>{text}</Text>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { ...glowLook.card, alignItems: "flex-start", gap: 8 },
});
