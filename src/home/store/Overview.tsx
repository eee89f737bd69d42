import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

/** What credits are for. */
export const Overview = () => (
  <View style={glowLook.card}>
    <View style={styles.head}>
      <Text style={[glowText.caption, glowText.capitals]}>overview</Text>
      <Text style={styles.pill}>instant refill</Text>
    </View>
    <Text style={glowText.title}>credits for suggestions. wallet lives here.</Text>
    <Text style={glowText.lede}>
      use suggestions for lightning grammar fixes, flirty tone re-matches, and custom persona
      advice.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  head: { ...glowLook.row, justifyContent: "space-between" },
  pill: {
    ...glowText.caption,
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    color: homeOnGlow.ink,
    backgroundColor: homeOnGlow.chip,
  },
});
