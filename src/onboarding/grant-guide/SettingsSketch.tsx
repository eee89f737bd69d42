import { StyleSheet, View } from "react-native";
import { BrandMark } from "../../ui/BrandMark";
import { useBoard } from "../../ui/board/board-theme";
import { geometry } from "../../ui/look/metrics";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import type { SettingsScene } from "./grant-scenes";

export function SettingsSketch({ header, section, title, detail }: SettingsScene) {
  const board = useBoard();
  return (
    <>
      <Text style={[typography.headlineMedium, styles.header, { color: board.ink }]}>{header}</Text>
      <View style={styles.group}>
        <Text style={[typography.labelSmall, styles.header, { color: board.muted }]}>
          {section}
        </Text>
        <View style={[styles.row, { backgroundColor: board.tint }]}>
          <BrandMark size={36} />
          <View style={styles.words}>
            <Text style={[typography.titleSmall, { color: board.ink }]}>{title}</Text>
            <Text numberOfLines={2} style={[typography.bodySmall, { color: board.ink }]}>
              {detail}
            </Text>
          </View>
          <View style={[styles.track, { backgroundColor: board.page, borderColor: board.line }]}>
            <View style={[styles.knob, { backgroundColor: board.ink }]} />
          </View>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 8 },
  group: { gap: 8 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderRadius: geometry.tileRadius,
  },
  words: { flex: 1 },
  track: {
    flexDirection: "row",
    alignItems: "center",
    width: 40,
    height: 24,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: geometry.roundRadius,
  },
  knob: { width: 16, height: 16, borderRadius: geometry.roundRadius },
});
