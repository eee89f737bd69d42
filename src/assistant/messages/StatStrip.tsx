/*
 * Draws the facts of a reply as pills, the value above its label, with a greatest width that grows
 * with the user's font size.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { homeGlowCardFace } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { ReplyStat } from "../types";

/**
 * Each pill is one element for a screen reader, so value and label are heard together.
 */
export function StatStrip({ stats }: { stats: readonly ReplyStat[] }) {
  // A sum of money stays on one line.
  const maxWidth = WIDEST * Math.max(1, useWindowDimensions().fontScale);
  return (
    <View style={styles.strip}>
      {stats.map(({ value, label }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two facts can read alike
        <View key={at} accessible style={[styles.pill, { maxWidth }]}>
          <Text style={glowText.title}>{value}</Text>
          {label !== "" && (
            <Text numberOfLines={2} style={glowText.caption}>
              {label}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * At a font scale of 1.5 a pill may be 240 wide; at 0.8 it stays at 160, as the scale counts for
 * at least 1.
 */
const WIDEST = 160;

const styles = StyleSheet.create({
  strip: { ...glowLook.wrap, alignItems: "stretch" },
  pill: {
    ...homeGlowCardFace,
    gap: 2,
    minWidth: 88,
    flexShrink: 1,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
  },
});
