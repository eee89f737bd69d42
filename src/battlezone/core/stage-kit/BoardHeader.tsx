import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { isRightToLeft } from "../../../platform/drawing/layout-direction";
import { CalmButton } from "../../../ui/CalmButton";
import { Text } from "../../../ui/text";
import { DsText } from "./DsText";
import { geometry, stage } from "./stage";

interface BoardHeaderProps {
  title: string;
  onBack?: () => void;
  trailing?: ReactNode;
}

export const BoardHeader = ({ title, onBack, trailing }: BoardHeaderProps) => (
  <View style={styles.row}>
    {onBack ? (
      <CalmButton aria-label="Back" hitSlop={6} onPress={onBack} style={[styles.end, styles.disc]}>
        <Text style={[styles.chevron, isRightToLeft() && styles.mirrored]}>‹</Text>
      </CalmButton>
    ) : (
      <View style={styles.end} />
    )}
    <DsText variant="titleMedium" numberOfLines={1} style={styles.title}>
      {title}
    </DsText>
    <View style={styles.trailing}>{trailing}</View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: geometry.screenPadding,
    paddingVertical: 8,
  },
  end: { width: 36, height: 36 },
  disc: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 18,
    backgroundColor: stage.card,
  },
  chevron: { color: stage.ink, fontSize: 24, lineHeight: 28 },
  mirrored: { transform: [{ scaleX: -1 }] },
  title: { flex: 1 },
  trailing: { minWidth: 36, alignItems: "flex-end" },
});
