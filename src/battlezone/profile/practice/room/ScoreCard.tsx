import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeGlowCardFace } from "../../../../ui/glow/glow";
import { glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";

interface ScoreCardProps {
  /** All of it, for a screen reader. */
  label: string;
  /** How it compares with what was reached before. */
  best: string;
  children: ReactNode;
}

/** What somebody has reached in this run. */
export const ScoreCard = ({ label, best, children }: ScoreCardProps) => (
  <View accessible aria-label={label} style={styles.card}>
    {children}
    <Text numberOfLines={1} style={styles.best}>
      {best}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...homeGlowCardFace,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 20,
  },
  best: { ...glowText.label, flexGrow: 1, textAlign: "right" },
});
