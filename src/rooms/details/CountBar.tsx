import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";

interface CountBarProps {
  cells: readonly { count: number; label: string }[];
}

/** Counts side by side, each over what it counts. */
export function CountBar({ cells }: CountBarProps) {
  const width = useBeginning(64);
  return (
    <View style={styles.bar}>
      {cells.map(({ count, label }, place) => (
        <View
          key={label}
          accessible
          role="img"
          aria-label={`${count} ${label}`}
          style={[styles.cell, width, place > 0 && styles.ruled]}
        >
          <Text style={styles.count}>{count}</Text>
          <Text style={[glowText.caption, styles.label]}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    flexWrap: "wrap",
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  cell: { alignItems: "center", gap: 2, paddingHorizontal: 4, paddingVertical: 12 },
  ruled: { borderStartWidth: StyleSheet.hairlineWidth, borderColor: homeOnGlow.line },
  count: { ...glowText.title, fontVariant: ["tabular-nums"] },
  label: { textAlign: "center" },
});
