import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

interface DashboardPillProps {
  text: string;
  /** The path of a `LineIcon`, or a mark of its own. */
  icon?: ReactNode;
}

/** A word or two that stand out, and do nothing. */
export const DashboardPill = ({ text, icon }: DashboardPillProps) => (
  <View style={styles.pill}>
    {typeof icon === "string" ? <LineIcon path={icon} size={14} color={homeOnGlow.ink} /> : icon}
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    ...glowLook.row,
    ...glowLook.badge,
    gap: 6,
    flexShrink: 1,
  },
  text: { ...glowText.caption, color: homeOnGlow.ink, flexShrink: 1 },
});
