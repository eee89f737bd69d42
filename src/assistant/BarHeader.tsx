import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GlowHeader } from "../ui/glow/GlowHeader";
import { homeOnGlow } from "../ui/glow/glow";

interface BarHeaderProps {
  title: string;
  onBack: () => void;
  /** What stands before the title. */
  children?: ReactNode;
}

/** The top of each view of the assistant. */
export const BarHeader = ({ title, onBack, children }: BarHeaderProps) => (
  <View style={styles.bar}>
    <GlowHeader face={children} title={title} onBack={onBack} />
  </View>
);

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: homeOnGlow.line },
});
