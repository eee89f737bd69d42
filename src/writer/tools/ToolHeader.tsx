import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { writerLook } from "../../ui/glow/glow-look";
import { BackButton } from "../../ui/HeaderRow";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import type { WriterTool } from "./writer-tools";

interface ToolHeaderProps {
  tool: WriterTool;
  onBack: () => void;
  /** The line under the title. */
  signature: ReactNode;
  children?: ReactNode;
}

export function ToolHeader({ tool, onBack, signature, children }: ToolHeaderProps) {
  const { badge } = tool;
  return (
    <View style={styles.header}>
      <BackButton
        label="Go back"
        edge={homeOnGlow.chipLine}
        pressScale={tool.pressScale}
        onPress={onBack}
      />
      <View style={styles.names}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {tool.title}
        </Text>
        <View style={styles.signature}>{signature}</View>
      </View>
      <View style={styles.badge}>
        <View style={[styles.dot, { backgroundColor: badge.dot }]} />
        <LineIcon path={icons.lock} size={11} color={homeOnGlow.muted} />
        <Text style={[styles.badgeWord, badge.capitals && writerLook.capitals]}>{badge.word}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...writerLook.row, paddingHorizontal: 16, paddingVertical: 8 },
  names: { flex: 1, minWidth: 0, paddingLeft: 4 },
  title: { ...writerLook.headline, fontSize: 24, lineHeight: 28 },
  signature: { ...writerLook.row, gap: 4 },
  badge: {
    ...writerLook.row,
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.plate,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  badgeWord: { ...writerLook.caption, fontSize: 10, lineHeight: 12 },
});
