import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { stan } from "./stan";

interface RoomMarkProps {
  label: string;
  tone: "live" | "failed" | "quiet";
}

const DOTS = { live: stan.lime, failed: stan.danger, quiet: stan.ink };

/** How a live room stands, in a word. */
export const RoomMark = ({ label, tone }: RoomMarkProps) => (
  <View accessible aria-label={label} style={[glowLook.badge, styles.mark]}>
    <View style={[styles.dot, { backgroundColor: DOTS[tone] }]} />
    <Text numberOfLines={1} style={[glowText.label, tone === "failed" && styles.failed]}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  mark: { alignSelf: "flex-start", flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  failed: { color: stan.danger },
});
