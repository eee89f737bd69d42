import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

export const CaughtUp = () => (
  <View style={styles.page}>
    <View style={[glowLook.badge, styles.line]}>
      <LineIcon path={icons.moon} size={18} color={homeOnGlow.ink} />
      <Text style={[glowText.label, styles.words]}>You're all caught up. No unread pings.</Text>
    </View>
    <View style={[glowLook.tag, styles.line, styles.middle]}>
      <LineIcon path={icons.clock} size={14} color={homeOnGlow.muted} />
      <Text style={[glowText.caption, glowText.capitals, styles.words]}>
        Quiet mode active after 10:00 PM
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: "center", gap: 12, paddingVertical: 32 },
  line: glowLook.row,
  middle: { alignSelf: "center" },
  words: { flexShrink: 1 },
});
