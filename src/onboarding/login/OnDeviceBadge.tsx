/*
 * Draws a small pill with a green dot and the words "on-device". It takes no props and checks
 * nothing, so whoever renders it answers for the words being true.
 */
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { homeSoftShadow } from "../../ui/look/shadows";
import { Text } from "../../ui/text";

export function OnDeviceBadge() {
  return (
    <View style={styles.badge}>
      <Dot size={7} color={homeLook.emerald} />
      <Text style={styles.text}>on-device</Text>
    </View>
  );
}

/**
 * The radius far exceeds half the height, which makes the ends round; alignSelf keeps the pill
 * from stretching across its parent.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    borderRadius: 999,
    backgroundColor: homeOnGlow.chip,
    ...homeSoftShadow,
  },
  text: { ...homeUiFace(), fontSize: 13, color: homeOnGlow.muted },
});
