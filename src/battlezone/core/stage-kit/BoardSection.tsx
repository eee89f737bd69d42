import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { DsText } from "./DsText";

interface BoardSectionProps {
  title?: string;
  children: ReactNode;
}

export const BoardSection = ({ title, children }: BoardSectionProps) => (
  <View style={styles.section}>
    {title && (
      <DsText variant="labelLarge" tone="onSurfaceVariant" style={styles.title}>
        {title}
      </DsText>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: 10 }, title: { letterSpacing: 1.2 } });
