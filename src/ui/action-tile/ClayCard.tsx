import { StyleSheet, View } from "react-native";
import { clayRadius, clayShadow, resolveClay } from "../look/clay";
import { geometry, radius } from "../look/metrics";
import { liftStyle } from "../look/shadows";
import { useDsTheme } from "../look/theme";
import { typeface } from "../look/typefaces";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";
import { WriterIcon } from "../WriterIcon";
import type { TileProps } from "./item";

export function ClayCard({ item, selected, onPress }: TileProps) {
  const { appearance, scheme } = useDsTheme();
  const shadow = clayShadow(resolveClay(appearance).button);
  const look = selected
    ? { backgroundColor: scheme.selectionWash, borderColor: "transparent" }
    : { backgroundColor: scheme.surfaceElevated, borderColor: scheme.outline };
  return (
    <ScalePressable
      android_ripple={{ color: scheme.selectionWash }}
      role="button"
      aria-label={item.label}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.card, look]}
    >
      <View style={styles.row}>
        <View style={[styles.well, { backgroundColor: scheme.primary }, shadow]}>
          <WriterIcon name={item.icon} size={20} color={scheme.onPrimary} />
        </View>
        <View style={styles.words}>
          <Text style={[styles.label, { color: scheme.onBackground }]}>{item.label}</Text>
          {item.lede ? (
            <Text numberOfLines={2} style={[styles.lede, { color: scheme.onSurfaceVariant }]}>
              {item.lede}
            </Text>
          ) : null}
        </View>
      </View>
      {selected && (
        <View style={[styles.pill, { backgroundColor: scheme.primary }]}>
          <Text style={[styles.pillText, { color: scheme.onPrimary }]}>try it</Text>
        </View>
      )}
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, borderWidth: 1, borderRadius: radius.lg, ...liftStyle },
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: geometry.ctaHeight },
  well: {
    alignItems: "center",
    justifyContent: "center",
    width: 40,
    height: 40,
    borderRadius: clayRadius.button,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  label: { ...typeface("bold"), fontSize: 16, lineHeight: 20 },
  lede: { ...typeface("regular"), fontSize: 14, lineHeight: 20 },
  pill: {
    alignSelf: "flex-start",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: radius.button,
  },
  pillText: { ...typeface("bold"), fontSize: 13 },
});
