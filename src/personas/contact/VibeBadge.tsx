/*
 * Draws a small badge with a fixed text and a pulsing dot; it takes no props.
 */
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";

export const VibeBadge = () => (
  <View style={styles.badge}>
    <Text style={styles.words}>🔥 14d vibe</Text>
    <PulseDot color={homeLook.emerald} />
  </View>
);

/**
 * Later keys win, so the gap and side padding here override those of both shared looks.
 */
const styles = StyleSheet.create({
  badge: { ...glowLook.row, ...glowLook.badge, gap: 6, paddingHorizontal: 10 },
  words: { ...glowText.caption, color: homeOnGlow.ink },
});
