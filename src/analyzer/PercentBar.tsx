import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../ui/glow/glow";

interface PercentBarProps {
  label: string;
  /** From 0 to 100. */
  percent: number;
}

/** How far something is. Its beginning shows too. */
export function PercentBar({ label, percent }: PercentBarProps) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.track}
    >
      <View style={[styles.fill, { width: `${Math.max(4, percent)}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    alignSelf: "stretch",
    height: 4,
    borderRadius: 2,
    // Dark, also where the glow is white.
    backgroundColor: homeOnGlow.plate,
    overflow: "hidden",
  },
  fill: { height: 4, borderRadius: 2, backgroundColor: homeOnGlow.ink },
});
