import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CompactHeader } from "../ui/glow/CompactHeader";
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
    <CompactHeader face={children} title={title} onBack={onBack} />
  </View>
);

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: homeOnGlow.line },
});
